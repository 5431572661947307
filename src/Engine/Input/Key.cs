namespace Engine.Input;

/// The keys that do something themselves; letters come as text. Those from Tab on do so only where nobody writes.
public enum Key
{
    Escape, Enter, Backspace, Delete, Left, Right, Home, End, Up, Down, Shift, SelectAll, Copy, Cut, Paste, Tab, One, Two, Three, Four, Five, Six, A, E
}
