namespace Game.Kit;

/// An element that opens above a part of a screen, such as a drop-down list. The back key closes it before the screen.
public interface IDismissibleOverlay
{
    /// True if it was open and has been closed.
    bool TryClose();
}
