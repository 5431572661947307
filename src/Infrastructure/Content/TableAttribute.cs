namespace Infrastructure.Content;

/// Marks a class that has a single object, which is described by this file under content/. Inject the class, or one of its interfaces, to use the object.
/// Only the derived RowsAttribute takes several files.
[AttributeUsage(AttributeTargets.Class, Inherited = false)]
public class TableAttribute(params string[] paths) : Attribute
{
    public IReadOnlyList<string> Paths => paths;

    /// True for tables that are needed without services, such as art. They are read by `ContentFileReader` on demand, not at the start.
    public bool IsReadAlone { get; init; }
}
