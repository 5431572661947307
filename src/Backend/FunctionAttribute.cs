namespace Backend;

/// Marks a method <c>object? Name(Call call)</c> as a function that clients call by this name. Its class is found by reflection and created by the
/// container.
[AttributeUsage(AttributeTargets.Method)]
public sealed class FunctionAttribute(string name) : Attribute
{
    public string Name => name;

    /// True if the function needs no up-to-date simulated players. Otherwise they are simulated up to now before it runs.
    public bool SkipsSimulation { get; init; }
}
