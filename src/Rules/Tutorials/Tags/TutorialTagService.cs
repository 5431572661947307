using Infrastructure.Wiring;

namespace Game.Tutorials.Tags;

/// Knows all tagged objects that are currently on the screen. Tutorials can wait for objects that don't exist yet.
public sealed class TutorialTagService(Container services)
{
    readonly Dictionary<string, ITutorialTag> tags = [];
    readonly Dictionary<string, TaskCompletionSource<ITutorialTag>> requests = [];
    readonly Dictionary<string, ITutorialStarterTag> starters = [];

    public event Action<ITutorialTag>? OnTagAdded;
    public event Action<ITutorialStarterTag>? OnTutorialStarterTagAdded;

    /// Registers an object under its tag. If several objects have the same tag, the last one is used.
    public void AddTag(ITutorialTag tag)
    {
        tags[tag.TagId!] = tag;
        if (requests.Remove(tag.TagId!, out var request)) request.TrySetResult(tag);
        OnTagAdded?.Invoke(tag);
    }

    public void RemoveTag(ITutorialTag tag)
    {
        if (tags.GetValueOrDefault(tag.TagId!) == tag) tags.Remove(tag.TagId!);
    }

    /// The object that tutorials find by this tag. Null if there is currently none.
    public ITaggedObject? Find(string tagId) => tags.GetValueOrDefault(tagId)?.TaggedObject;

    /// Returns the tag with this id, which marks an object for tutorials, as soon as it exists.
    public Task<ITutorialTag> RequestTag(string tagId, CancellationToken token = default)
    {
        if (tags.TryGetValue(tagId, out var tag)) return Task.FromResult(tag);
        if (!requests.TryGetValue(tagId, out var request)) requests[tagId] = request = new();
        return request.Task.WaitAsync(token);
    }

    /// Adds a place at which a tutorial can start, such as a screen that has opened. Ignored if the conditions of the place aren't met.
    public void AddStarterTag(ITutorialStarterTag tag)
    {
        if (!tag.UnlockConditions.All(condition => condition.IsUnlocked(services))) return;
        starters[tag.TagId] = tag;
        OnTutorialStarterTagAdded?.Invoke(tag);
    }

    public bool IsStarterSeen(string tagId) => starters.GetValueOrDefault(tagId) is { IsVisible: true };
    public bool IsStarterCovered(string tagId) => starters.GetValueOrDefault(tagId) is { IsVisible: false };

    public void RemoveStarterTag(ITutorialStarterTag tag)
    {
        if (starters.GetValueOrDefault(tag.TagId) == tag) starters.Remove(tag.TagId);
    }
}
