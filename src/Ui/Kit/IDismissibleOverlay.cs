namespace Game.Kit;

/// What opens over a part of a screen, and goes before the screen does when the player presses the key that leads back.
public interface IDismissibleOverlay
{
    /// True if it was open.
    bool TryClose();
}
