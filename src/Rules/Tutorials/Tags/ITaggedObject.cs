namespace Game.Tutorials.Tags;

/// Something on the screen at which a lesson may point. Lessons don't know what it looks like.
public interface ITaggedObject
{
    /// As a button; and as a toggle, whatever its new state.
    event Action? Clicked;
    event Action<bool>? Turned;

    bool IsAlive { get; }

    /// Itself, whatever may be hidden above it.
    bool IsSwitchedOn { get; }

    bool IsButton { get; }
    bool IsToggle { get; }

    void Turn(bool isOn);

    /// As a list: 0 is its lower end, 1 its upper end.
    void ScrollTo(float position);

    /// Leads the map there, and ends when it has arrived.
    Task Focus(CancellationToken token);

    /// In it: the first cell in sight that shows this hero, or any artifact.
    ITaggedObject? FindHeroCell(int characterId);
    ITaggedObject? FindArtifactCell();

    /// From now on it is found by this name, too.
    void AddTag(string tagId);
}
