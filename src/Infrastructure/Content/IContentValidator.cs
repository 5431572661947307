namespace Infrastructure.Content;

/// Checks relations between content rows, beyond the format of each. A validator stands beside its table and is found by reflection. Its constructor can take
/// tables, `AuthoredValueCollection<T>`, or the `ContentReader`, which knows the place of each row.
public interface IContentValidator
{
    /// All mistakes, each beginning with its place, such as "shop/offers.json: starter: …".
    IEnumerable<string> Mistakes();
}
