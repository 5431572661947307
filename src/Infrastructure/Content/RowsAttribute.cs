namespace Infrastructure.Content;

/// Named rows of the marked class stand in these places: "shop/offers" is the file offers.json, or a folder of such files.
/// Other tables may write a row's name in its place. Whoever needs them asks for `Rows<T>`.
[AttributeUsage(AttributeTargets.Class, Inherited = false)]
public sealed class RowsAttribute(params string[] paths) : TableAttribute(paths)
{
    /// The member that is given the row's name.
    public string? NameMember { get; init; }
}
