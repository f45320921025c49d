// What one file has stored, the next one in the same browser would find: a menu unfolded, a system already seen.
localStorage.clear();
