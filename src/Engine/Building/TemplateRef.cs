namespace Engine.Building;

/// Makes copies of what a method builds: the rows of a list, an effect, a bubble. Two of the same method are equal, and so a key for pools.
public sealed record TemplateRef<T>(Func<SceneObject, T> Build) where T : Component
{
    static readonly Dictionary<TemplateRef<T>, T> samples = [];

    /// Never begins to live: tells where copies stand and how large they are.
    public T Sample => samples.TryGetValue(this, out var sample) ? sample : samples[this] = Build(new(typeof(T).Name));

    /// Builds apart, then joins: no hook ever sees a half-made copy.
    public T Create(IPlaced parent)
    {
        var root = new SceneObject(typeof(T).Name);
        var copy = Build(root);
        parent.Object.Add(root);
        return copy;
    }
}
