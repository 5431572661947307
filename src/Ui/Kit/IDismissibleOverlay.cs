namespace Game.Kit;

/// An element that opens above a part of a screen, such as a drop-down list. The back key closes it before the screen.
public interface IDismissibleOverlay
{
    /// Closes the overlay, such as the open list of a drop-down. False if it wasn't open.
    bool TryClose();
}
