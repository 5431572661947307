namespace Infrastructure.Content;

/// Checks relations between content rows, beyond the format of each. A validator stands beside its table and is found by reflection. Its constructor can take
/// tables, `ContentValueCollection<T>`, or the `ContentReader`, which knows the place of each row.
public interface IContentValidator
{
    /// All mistakes in the game's content that were found, each beginning with its place, such as "shop/offers.json: starter: …".
    IEnumerable<string> Mistakes();
}
