namespace Infrastructure.Content;

/// This file under content/ tells one object of the marked class. Whoever needs it asks for the class, or for one of its interfaces.
[AttributeUsage(AttributeTargets.Class, Inherited = false)]
public class TableAttribute(params string[] paths) : Attribute
{
    public IReadOnlyList<string> Paths => paths;

    /// For what is needed without services, such as art: the start leaves it to `ContentFile`, and only the check of all content reads it too.
    public bool IsReadAlone { get; init; }
}
