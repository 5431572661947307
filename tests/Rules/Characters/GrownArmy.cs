/*
 * Gives the player of a Household an army whose size and strength are set by a Pace. Grow reads
 * the known characters from the static tables, splits the chosen heroes into a best group and the
 * rest, then adds dragons. They all go through the local Join, which creates a character and adds
 * it without raising the event. The static tables must be loaded before Grow runs.
 */
using Game.Characters;
using Game.Characters.Definitions;
using Game.Characters.Growth;
using Game.StaticData;
using Tests.Players;

namespace Tests.Characters;

/// Five upgraded heroes, and many with their initial level, as defined in the table.
sealed class GrownArmy : IGrownShare
{
    const int FIRST_HERO = 18, BEST = 5;

    public int Order => -1;

    public void Grow(Household home, Pace pace)
    {
        var all = DataLoader.gamesStaticData.CharactersBaseData.InitializedCharactersBaseDatas.Where(known => !known.ShouldExcludeFromBook).ToList();
        // False sorts before true, so FIRST_HERO leads and survives even a Take of 1. The rest
        // follow by ascending Rarity value.
        var heroes = all.Where(known => known.type == CharacterTypes.CharacterTypeHero).OrderBy(hero => hero.id != FIRST_HERO).ThenBy(hero => hero.Rarity).Take(pace.Heroes).ToList();
        // DistinctBy keeps the first hero of a role, here the one with the highest Rarity value,
        // except that FIRST_HERO wins its own role. Fewer than five roles give a shorter list.
        var best = heroes.OrderByDescending(hero => hero.id == FIRST_HERO).ThenByDescending(hero => hero.Rarity).DistinctBy(hero => hero.Role).Take(BEST).ToList();
        var (level, rank, ascension) = pace.BestFive;

        foreach (var hero in best) Join(hero, Math.Min(level, MaxLevel(hero, rank)), rank, hero.ShouldAllowAscension ? ascension : 0);
        foreach (var hero in heroes.Except(best)) Join(hero, level: 1, rank: 1, ascension: 0);
        // Dragons stand one rank below the best heroes. The division drops the remainder, so
        // player level 15 gives level 7 unless the rank allows less.
        foreach (var dragon in all.Where(known => known.IsDragon).OrderBy(dragon => dragon.Rarity).Take(pace.Dragons))
            Join(dragon, Math.Min(pace.PlayerLevel / 2, MaxLevel(dragon, rank - 1)), rank - 1, ascension: 0);

        void Join(CharacterBaseData who, int level, int rank, int ascension) => home.Player.AddCharacterToPlayer(
            home.Get<ICharacterFactory>().CreateCharacter(who.id, level, home.Player, rank, ascension, shouldCacheStats: false), muteEvent: true);
    }

    static int MaxLevel(CharacterBaseData who, int rank) => CharacterProgressionConfig.GetRankConfig(rank, who.IsDragon).MaxLevel;
}
