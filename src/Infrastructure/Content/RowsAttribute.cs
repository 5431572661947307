namespace Infrastructure.Content;

/// The class describes named rows in these files: "shop/offers" is the file offers.json, or a folder of such files. Other tables refer to a row by its name.
/// Inject `Rows<T>` to use them.
[AttributeUsage(AttributeTargets.Class, Inherited = false)]
public sealed class RowsAttribute(params string[] paths) : TableAttribute(paths)
{
    /// The property that receives the row's name when a row of the file is read into an object of this class. Null if the class doesn't need the name.
    public string? NameMember { get; init; }
}
