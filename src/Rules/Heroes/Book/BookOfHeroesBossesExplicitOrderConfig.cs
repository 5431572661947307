using Game.Characters.Definitions;
using Infrastructure.Content;

namespace Game.Heroes.Book;

/// The bosses who lead their section of the book, in their order. All others follow by themselves.
[Table("book/boss-order.json")]
public sealed class BookOfHeroesBossesExplicitOrderConfig
{
    public IReadOnlyDictionary<BookBossSection, IReadOnlyList<CharacterBaseData>> BossOrder { get; init; } =
        new Dictionary<BookBossSection, IReadOnlyList<CharacterBaseData>>();
}
