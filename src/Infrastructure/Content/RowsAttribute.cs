namespace Infrastructure.Content;

/// The class describes named rows in these files: "shop/offers" is the file offers.json, or a folder of such files. Other tables refer to a row by its name.
/// Inject `Rows<T>` to use them.
[AttributeUsage(AttributeTargets.Class, Inherited = false)]
public sealed class RowsAttribute(params string[] paths) : TableAttribute(paths)
{
    /// The member of the class in which a row's name is stored. Null if there is none.
    public string? NameMember { get; init; }
}
