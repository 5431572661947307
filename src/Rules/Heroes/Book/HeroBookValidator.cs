/*
 * Reports content mistakes in the book: heroes that are excluded from it, and bosses in the
 * explicit order that have no page or stand under the wrong section.
 */
using Game.Characters;
using Game.Characters.Definitions;
using Infrastructure.Content;

namespace Game.Heroes.Book;

sealed class HeroBookValidator(ContentReader reader, Rows<CharacterBaseData> characters, BookOfHeroesBossesExplicitOrderConfig order) : IContentValidator
{
    /// <summary>
    /// For example, a boss of the faction Phantoms listed under Dungeons is reported.
    /// </summary>
    public IEnumerable<string> Mistakes() =>
    [
        .. from hero in characters.Values
           where hero is { type: CharacterTypes.CharacterTypeHero, ShouldExcludeFromBook: true }
           select $"{reader.PlaceOf(hero)}: a hero can't be excluded from the book",
        .. from section in order.BossOrder
           from boss in section.Value
           where !BookOfHeroes.IsBossWithPage(boss) || BookOfHeroes.SectionOf(boss) != section.Key
           select $"{reader.PlaceOf(order)}: {boss.CharClass} is no boss of the section {section.Key}",
    ];
}
