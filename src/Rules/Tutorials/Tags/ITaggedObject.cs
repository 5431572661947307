namespace Game.Tutorials.Tags;

/// An object on the screen that tutorials find by its tag and can use independently of its type.
public interface ITaggedObject
{
    /// Raised when the player clicks this object, if it is a button, or changes it, if it is a toggle.
    event Action? Clicked;
    event Action<bool>? Turned;

    bool IsAlive { get; }

    /// True if the object itself is active, regardless of its parents.
    bool IsSwitchedOn { get; }

    bool IsButton { get; }
    bool IsToggle { get; }

    void Turn(bool isOn);

    /// Scrolls the object, which must be a list. 0 is the bottom, 1 the top.
    void ScrollTo(float position);

    /// Scrolls the map to the object that a tutorial refers to. Completes when the map has arrived there.
    Task Focus(CancellationToken token);

    /// Finds the first visible cell for this hero within this object, for example in a list. FindArtifactCell finds the first one that shows any artifact.
    ITaggedObject? FindHeroCell(int characterId);
    ITaggedObject? FindArtifactCell();

    /// Adds another tag by which tutorials can find the object.
    void AddTag(string tagId);
}
