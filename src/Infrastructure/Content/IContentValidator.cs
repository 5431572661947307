namespace Infrastructure.Content;

/// What must hold between the rows, however well each is written. It stands beside its table and is found there.
/// Its constructor asks for tables, for `Written<T>`, or for the `ContentReader`, which knows the place of each row.
public interface IContentValidator
{
    /// Each begins with its place, such as "shop/offers.json: starter: …".
    IEnumerable<string> Mistakes();
}
