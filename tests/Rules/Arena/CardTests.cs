/*
 * Checks how battle data from the server becomes a card for the player, how a card survives
 * saving, and which boards are used when a map index, tier or class cannot be used as it stands.
 * Most tests build a server answer with Sent, convert it with Card through the household's model
 * mapper and compare the resulting fields. A null card means that the mapper has refused the data.
 * xUnit creates a new instance for each case, so cases do not share the household, and Dispose
 * ends it.
 */
using Game.Arena;
using Game.Characters;
using Infrastructure.Cloud;
using Infrastructure.Mapping;
using Tests.Infrastructure;
using Tests.Players;
using Xunit;

namespace Tests.Arena;

/// Converts the server's data to a card, to the save and back.
public sealed class CardTests : IDisposable
{
    readonly Household home = new(new(), content: RealContent.Tables);

    public void Dispose() => home.Dispose();

    [Fact]
    public void A_defense_is_told_from_the_players_side()
    {
        // Both cards come from the same battle, which the attacker wins. For the attacker, the
        // opponent is Defender with 900 points. For the defender it is Attacker with 400, Win
        // turns into Lose, and the deltas 20 and 5 change sides.
        var sent = Sent(heroes: 2);
        var (attack, defense) = (Card(sent)!, Card(Sent(heroes: 2, isAttack: false))!);
        Assert.Equal(("Defender", 900, BattleResult.Win, 20, 5), Told(attack));
        Assert.Equal(("Attacker", 400, BattleResult.Lose, 5, 20), Told(defense));

        static (string?, int, BattleResult, int, int) Told(BattleCardModel card) =>
            (card.playerName, card.playerArenaPoints, card.battleResult, card.attackStats.winScoreDelta, card.defenseStats.winScoreDelta);
    }

    [Theory]
    [InlineData(7, 5, false)]
    [InlineData(5, 5, false)]
    [InlineData(0, 1, true)]
    public void A_party_has_one_to_five_heroes(int sent, int shown, bool isEmpty)
    {
        var card = Card(Sent(sent))!;
        // Seven sent heroes are cut to five. With none, the party still gets one hero, so
        // isDefensePartyEmpty is what tells this case from a real single defender. The dragon from
        // Sent has a blank character and must become null.
        Assert.Equal((shown, isEmpty, false), (card.party.Count, card.isDefensePartyEmpty, card.dragon != null));
    }

    /// Opponents with unknown artifacts aren't offered, but the log contains them.
    [Fact]
    public void Gear_that_nobody_knows_is_never_worn()
    {
        Assert.Null(Card(WithUnknownGear()));
        Assert.Equal([1], Card(WithUnknownGear(), allowUnsupported: true)!.party.Select(hero => hero.EquippedArtifacts.Count));

        static PotentialBattleDTO WithUnknownGear()
        {
            var sent = Sent(heroes: 1);
            // Both artifacts name serial 1, which Sent gives to its first hero. The tolerant
            // conversion drops set 99,999 and keeps set 1, hence the expected count of one.
            sent.party!.artifacts = [new() { artifactSetId = 1, characterSerialId = 1 }, new() { artifactSetId = 99_999, characterSerialId = 1 }];
            return sent;
        }
    }

    /// With -1, the game selects the battle map. A saved index can be invalid after an update.
    [Theory]
    [InlineData(-1, 0)]
    [InlineData(1, 0)]
    [InlineData(999, 1)]
    public void Every_card_has_a_board_that_there_is(int index, int told)
    {
        // The collector must exist before the conversions, or their reports would be missed. Index
        // 999 is converted twice, from the server and from the save, but one report is expected in
        // total.
        using var reports = new Reports();
        var sent = Sent(heroes: 1);
        sent.selectedMapIndex = index;
        var boards = home.Get<RuzOriTierMapsConfig>().GetMapsForTierOrFallback(TierType.Silver1).Count;
        Assert.InRange(Card(sent)!.selectedMapIndex, 0, boards - 1);
        Assert.InRange(home.Get<IModelMapper>().MapTo<PotentialBattleSDO, BattleCardModel>(new() { selectedMapIndex = index, party = [] }).selectedMapIndex, 0, boards - 1);
        Assert.Equal(told, reports.All.Count);
    }

    [Fact]
    public void Tiers_and_classes_of_a_later_version_fight_on_the_common_boards()
    {
        using var reports = new Reports();
        var (arena, raids) = (home.Get<RuzOriTierMapsConfig>(), home.Get<TowersArenaBattleMaps>());
        // Assert.Same demands the fallback list itself, not an equal copy. The two lookups must
        // leave two reports, so falling back is never silent here.
        Assert.Same(arena.fallbackMaps, arena.GetMapsForTierOrFallback((TierType)99));
        Assert.Same(raids.fallbackMaps, raids.GetMapsOrFallback((CharacterClasses)99, TierType.Gold1));
        Assert.Equal(2, reports.All.Count);
    }

    [Fact]
    public void A_saved_card_comes_back_as_it_was()
    {
        var (mapper, card) = (home.Get<IModelMapper>(), Card(Sent(heroes: 3))!);
        var again = mapper.MapTo<PotentialBattleSDO, BattleCardModel>(mapper.MapTo<BattleCardModel, PotentialBattleSDO>(card));
        Assert.Equal(card, again);
        // Equality of the cards alone would not show which fields it covers, so the important ones
        // are compared by value too. Heroes are compared by base id and level, in order.
        Assert.Equal((card.playerName, card.playerTier, card.guildTag, card.power, card.attackStats, card.defenseStats),
            (again.playerName, again.playerTier, again.guildTag, again.power, again.attackStats, again.defenseStats));
        Assert.Equal(card.party.Select(hero => (hero.BaseId, hero.Level)), again.party.Select(hero => (hero.BaseId, hero.Level)));
    }

    [Theory, InlineData(0), InlineData(900), InlineData(4000)]
    public void A_tower_has_its_war_machine_however_long_its_owner_has_played(int days) =>
        Assert.NotNull(home.Get<TowersArenaWarMachineUtils>().TryCreateWarMachine(home.Get<ISimulatedPlayersContent>().TowerLevelAfter(days)));

    BattleCardModel? Card(PotentialBattleDTO sent, bool allowUnsupported = false) => home.Get<IModelMapper>().MapTo<(PotentialBattleDTO, bool), BattleCardModel?>((sent, allowUnsupported));

    /// <summary>
    /// Describes a battle that the attacker has won. The four score deltas differ from each other,
    /// so a swapped side or a win delta taken for a loss shows up. Serial ids run from 1 to the
    /// number of heroes.
    /// </summary>
    static PotentialBattleDTO Sent(int heroes, bool isAttack = true) => new()
    {
        potentialBattleId = 7,
        isAttack = isAttack,
        defenderDisplayName = "Defender",
        defenderScore = 900,
        attackerDisplayName = "Attacker",
        attackerScore = 400,
        battleResult = (int)BattleResult.Win,
        attackStats = new() { winScoreDelta = 20, loseScoreDelta = -10 },
        defendStats = new() { winScoreDelta = 5, loseScoreDelta = -8 },
        party = new()
        {
            characters = [.. Enumerable.Range(1, heroes).Select(serial => new TowersArenaCharacterDto { extendedCharacter = new(Household.ANSA, 3, 1, 0) { serialId = serial } })],
            dragon = new() { extendedCharacter = new() },
        },
    };
}
