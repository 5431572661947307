namespace Engine.Input;

/// The keys that do something themselves; letters come as text.
public enum Key { Escape, Enter, Backspace, Delete, Left, Right, Home, End, Up, Down, Shift, SelectAll, Copy, Cut, Paste }
