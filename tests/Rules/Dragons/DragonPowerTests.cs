/*
 * Checks the balance of the dragons straight from the real content tables: their power within one
 * rank, and how much armor they pierce.
 */
using Game.Characters;
using Tests.Players;
using Xunit;

namespace Tests.Dragons;

public sealed class DragonPowerTests
{
    /// All auras are unlocked at the highest rank.
    [Theory, InlineData(1), InlineData(6)]
    public void Dragons_of_one_rank_are_of_like_power(int rank)
    {
        using var home = new Household(new(), content: RealContent.Tables);
        List<int> powers =
        [
            .. RealContent.Tables.CharactersBaseData.InitializedCharactersBaseDatas.Where(known => known is { IsDragon: true, IsSupported: true })
                .Select(known => home.Get<ICharacterFactory>().CreateCharacter(known.id, level: 20, player: null, rank, ascensionLevel: 0, shouldCacheStats: false).Power).Order(),
        ];
        // The list is sorted, so its ends are the weakest and the strongest. The strongest may
        // have three times the middle value: with 10, 20 and 30 the limit is 60.
        Assert.InRange(powers[^1], powers[0], 3 * powers[powers.Count / 2]);
    }

    [Fact]
    public void No_armor_stops_all_of_a_dragons_blow() =>
        Assert.All(RealContent.Tables.CharactersBaseData.InitializedCharactersBaseDatas.Where(known => known.IsDragon), dragon => Assert.InRange(dragon.Pierce, 1, 100));
}
