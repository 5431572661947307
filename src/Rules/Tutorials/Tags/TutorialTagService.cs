using Infrastructure.Wiring;

namespace Game.Tutorials.Tags;

/// Knows what is tagged on the screen now, and lets lessons wait for what isn't there yet.
public sealed class TutorialTagService(Container services)
{
    readonly Dictionary<string, ITutorialTag> tags = [];
    readonly Dictionary<string, TaskCompletionSource<ITutorialTag>> requests = [];
    readonly Dictionary<string, ITutorialStarterTag> starters = [];

    public event Action<ITutorialTag>? OnTagAdded;
    public event Action<ITutorialStarterTag>? OnTutorialStarterTagAdded;

    /// The last one with a name is the one that is found.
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

    /// What is seen now.
    public ITaggedObject? Find(string tagId) => tags.GetValueOrDefault(tagId)?.TaggedObject;

    /// At once, or as soon as there is one.
    public Task<ITutorialTag> RequestTag(string tagId, CancellationToken token = default)
    {
        if (tags.TryGetValue(tagId, out var tag)) return Task.FromResult(tag);
        if (!requests.TryGetValue(tagId, out var request)) requests[tagId] = request = new();
        return request.Task.WaitAsync(token);
    }

    /// Only while its own conditions hold.
    public void AddStarterTag(ITutorialStarterTag tag)
    {
        if (!tag.UnlockConditions.All(condition => condition.IsUnlocked(services))) return;
        starters[tag.TagId] = tag;
        OnTutorialStarterTagAdded?.Invoke(tag);
    }

    public bool IsStarterSeen(string tagId) => starters.GetValueOrDefault(tagId) is { IsSeen: true };
    public bool IsStarterCovered(string tagId) => starters.GetValueOrDefault(tagId) is { IsSeen: false };

    public void RemoveStarterTag(ITutorialStarterTag tag)
    {
        if (starters.GetValueOrDefault(tag.TagId) == tag) starters.Remove(tag.TagId);
    }
}
