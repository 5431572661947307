namespace Backend;

/// Marks a method <c>JsonNode? Name(Call call)</c> as what clients call by this name. Its class is found, and gets what its constructor asks for.
[AttributeUsage(AttributeTargets.Method)]
public sealed class FunctionAttribute(string name) : Attribute
{
    public string Name => name;

    /// Otherwise the simulated players are brought up to date first.
    public bool SkipsSimulation { get; init; }
}
