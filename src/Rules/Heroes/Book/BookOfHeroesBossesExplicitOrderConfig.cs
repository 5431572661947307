using Game.Characters.Definitions;
using Infrastructure.Content;

namespace Game.Heroes.Book;

/// The bosses that come first in each section of the book, in their order. All others are ordered automatically.
[Table("book/boss-order.json")]
public sealed class BookOfHeroesBossesExplicitOrderConfig
{
    public IReadOnlyDictionary<BookBossSection, IReadOnlyList<CharacterBaseData>> BossOrder { get; init; } =
        new Dictionary<BookBossSection, IReadOnlyList<CharacterBaseData>>();
}
