namespace Engine.Building;

/// Creates copies of an object with all its children by calling its build method, for example for the rows of a list, an effect or a speech bubble. Equal if
/// made from the same method, so it can be a key for pools.
public sealed class TemplateInstantiator<T>(Func<SceneObject, T> build) : IEquatable<TemplateInstantiator<T>> where T : Component
{
    T? sample;

    /// A copy of the template that never becomes active, to read sizes and positions from.
    public T Sample => sample ??= build(new(typeof(T).Name));

    /// Builds an object from this template before adding it to the parent, so that no life-cycle hook sees a half-built object.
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
