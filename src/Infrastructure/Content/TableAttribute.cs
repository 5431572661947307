namespace Infrastructure.Content;

/// This file under content/ describes a single object of the class. Inject the class, or one of its interfaces, to use it.
[AttributeUsage(AttributeTargets.Class, Inherited = false)]
public class TableAttribute(params string[] paths) : Attribute
{
    public IReadOnlyList<string> Paths => paths;

    /// True for tables that are needed without services, such as art. They are read by `ContentFileReader` on demand, not at the start.
    public bool IsReadAlone { get; init; }
}
