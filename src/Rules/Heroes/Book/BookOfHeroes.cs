using Game.Characters;
using Game.Characters.Definitions;
using Game.Players;
using Game.StaticData;

namespace Game.Heroes.Book;

/// Determines which characters have a page in the book of heroes, and their order.
public sealed class BookOfHeroes(ILocalPlayerProvider players, BookOfHeroesBossesExplicitOrderConfig order)
{
    static IEnumerable<CharacterBaseData> Definitions => DataLoader.gamesStaticData.CharactersBaseData.InitializedCharactersBaseDatas;

    public static bool IsHeroWithPage(CharacterBaseData one)
        => one is { type: CharacterTypes.CharacterTypeHero, ShouldExcludeFromBook: false } && one.faction.IsHeroesFaction();
    public static bool IsBossWithPage(CharacterBaseData one) => one is { type: CharacterTypes.CharacterTypeBoss, ShouldExcludeFromBook: false };

    public static BookBossSection SectionOf(CharacterBaseData boss) => boss.faction switch
    {
        CharacterFaction.Dungeons or CharacterFaction.Dragons => BookBossSection.Dungeons,
        CharacterFaction.Phantoms => BookBossSection.Phantoms,
        CharacterFaction.MysteryIsland => BookBossSection.MysteryIsland,
        _ => BookBossSection.Campaign,
    };

    /// The faction whose pages follow in the book of heroes, or precede with a negative `step`. After the last faction, the first one follows.
    public static CharacterFaction Neighbour(CharacterFaction faction, int step)
    {
        var all = CharacterFactionExtenstion.BOOK_SORTED_FACTIONS;
        return all[(all.TakeWhile(other => other != faction).Count() + step + all.Count) % all.Count];
    }

    /// The pages of a faction's characters, the rarest first, then by name.
    public IReadOnlyList<BookOfHeroesCharacterData> GetFactionCharacters(CharacterFaction faction) =>
    [
        .. Definitions.Where(hero => IsHeroWithPage(hero) && hero.faction == faction)
            .OrderByDescending(hero => hero.Rarity.RarityIndex()).ThenBy(hero => hero.displayName, StringComparer.Ordinal).Select(Page),
    ];

    /// The pages of all bosses, grouped by where they are fought, for example in the campaign or in dungeons. In each group, those with an explicit position
    /// come first, then the others in the order of the campaign and by size.
    public IReadOnlyList<BookOfHeroesCharacterData> GetBossesData() =>
    [
        .. Definitions.Where(IsBossWithPage)
            .OrderBy(boss => (SectionOf(boss), ExplicitPlace(boss), boss.faction.BookBossFactionSortingIndex(), boss.TileWidth, boss.id)).Select(Page),
    ];

    int ExplicitPlace(CharacterBaseData boss) => order.BossOrder.GetValueOrDefault(SectionOf(boss), []).TakeWhile(other => other.id != boss.id).Count();

    BookOfHeroesCharacterData Page(CharacterBaseData one) => new(one, players.LocalPlayer?.data.knownHeroes.Find(known => known.id == one.id));
}
