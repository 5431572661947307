namespace Engine.Building;

/// Makes copies of what a method builds: the rows of a list, an effect, a bubble. Two of the same method are equal, and so a key for pools.
public sealed class TemplateInstantiator<T>(Func<SceneObject, T> build) : IEquatable<TemplateInstantiator<T>> where T : Component
{
    T? sample;

    /// Never begins to live: tells where copies stand and how large they are.
    public T Sample => sample ??= build(new(typeof(T).Name));

    /// Builds apart, then joins: no hook ever sees a half-made copy.
    public T Create(ISceneElement parent, bool isActive = true)
    {
        var root = new SceneObject(typeof(T).Name);
        var copy = build(root);
        root.SetActive(isActive);
        parent.Object.Add(root);
        return copy;
    }

    public bool Equals(TemplateInstantiator<T>? other) => other is not null && other.Build == build;
    public override bool Equals(object? other) => Equals(other as TemplateInstantiator<T>);
    public override int GetHashCode() => build.GetHashCode();

    Func<SceneObject, T> Build => build;
}
