namespace Infrastructure.Content;

/// The class describes named rows in these files: "shop/offers" is the file offers.json, or a folder of such files. Other tables refer to a row by its name.
/// Inject `Rows<T>` to use them.
[AttributeUsage(AttributeTargets.Class, Inherited = false)]
public sealed class RowsAttribute(params string[] paths) : TableAttribute(paths)
{
    /// The member that is set to the row's name.
    public string? NameMember { get; init; }
}
