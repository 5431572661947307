/*
 * Checks how parties are saved and read back: the text of their keys, the repair of bad positions,
 * the choice by preset, and what happens when heroes leave. Most tests write through the progress
 * manager of a household and read through the same manager, but one restarts the household to read
 * what was saved. The last test needs no save and judges previewed heroes against a party rule.
 */
using Game.Campaign;
using Game.Characters;
using Game.Stages;
using Tests.Players;
using Tests.Saves;
using Xunit;
using static Game.Campaign.PlayerPartyKeyProvider;

namespace Tests.Campaign;

public sealed class SavedPartyTests
{
    [Fact]
    public void The_keys_in_saves_stay_as_they_are()
    {
        var island = new VazovidiStageData();
        island.EnemyDefinitions.Add(SagaDifficulty.Normal, new(1, 1, 0, []));
        // A stage without rules for the difficulty gets a fixed word in its key. Any change to
        // these texts would leave parties in existing saves under keys that are no longer asked
        // for.
        Assert.Equal("hxplr|normal|no_rules", GetVazovidiPartyKeyPrefix(island, SagaDifficulty.Normal));
        island.partyRules.Add(SagaDifficulty.Normal, new()
        {
            IndividualRules = [BattleRule.CreateClassRequirement(CharacterClasses.Faith)],
            PartyRules = [new() { RequiredCount = 2, Rules = [BattleRule.CreateRankRequirement(3)] }],
        });

        // The party rule above sets no Type, so AtLeast in the key is the default.
        Assert.Equal("hxplr|normal|rule-Class-Faith_party-AtLeast-2-[rule-Rank-3]", GetVazovidiPartyKeyPrefix(island, SagaDifficulty.Normal));
        // Normal adds nothing to a campaign key, though it is written out in the key above. Other
        // difficulties add a part, and Combine appends the preset after a dot.
        Assert.Equal("cmpgn|3", ConstructPartyKeyForCampaign(3, SagaDifficulty.Normal));
        Assert.Equal("cmpgn|12|ultranightmare.1", Combine(ConstructPartyKeyForCampaign(12, SagaDifficulty.UltraNightmare), 1));
        Assert.Equal(("mill", null), (TryExtractStructureFromPartyKey(GetPartyKeyForStructure("mill")), TryExtractStructureFromPartyKey("cmpgn|3")));
    }

    [Fact]
    public void A_party_is_mended_kept_by_preset_and_never_reaches_another_player()
    {
        using (var home = new Household())
        {
            var progress = home.Get<IGameProgressManager>();
            progress.PersistParty("cmpgn|1", 2, [new(7, 2), new(8, 2), new(9, 9)]);
            // Preset 2 is saved but not yet preferred, so asking by prefix alone finds nothing.
            Assert.Empty(progress.GetAssignmentsForPartyKeyPrefix("cmpgn|1"));
            progress.PersistPreferredPartyPreset("cmpgn|1", 2);

            using var later = home.Restart();
            // The first hero keeps position 2. The second claims it too and moves to the first
            // free one, 0, and the third, whose 9 is out of range, gets 1.
            Assert.Equal([new(7, 2), new(8, 0), new(9, 1)], later.Get<IGameProgressManager>().GetAssignmentsForPartyKeyPrefix("cmpgn|1"));
        }

        using var other = new Household();
        Assert.Empty(other.Get<IGameProgressManager>().GetAssignmentsForPartyKey("cmpgn|1", 2));
    }

    [Fact]
    public void Without_a_saved_party_the_five_strongest_go_and_a_saved_one_misses_who_has_left()
    {
        using var home = new Household(new FakeDisk(), content: RealContent.Tables);
        var heroes = Enumerable.Range(1, 7).Select(_ => home.Recruit(Household.ANSA)).ToList();
        foreach (var (index, hero) in heroes.Index()) ((Character)hero).IncreaseLevelTo(index + 1);
        var (progress, party) = (home.Get<IGameProgressManager>(), new List<ICharacter>());

        // Levels run from 1 to 7 in order of recruitment, so the default party comes from the end
        // of the list, strongest first.
        progress.GetParty("key", party, withAssignDefault: true);
        Assert.Equal([7, 6, 5, 4, 3], party.Select(hero => hero.Level));

        progress.SetParty("key", heroes[..3]);
        home.Player.RemoveCharacterFromPlayer(heroes[1], force: true);
        // A saved party is not filled up with defaults, even when a hero is gone. The list is
        // reused, so GetParty has to replace its content.
        progress.GetParty("key", party, withAssignDefault: true);
        Assert.Equal([heroes[0], heroes[2]], party);
    }

    [Fact]
    public void A_newcomer_doesnt_stand_where_a_hero_who_has_left_was_saved()
    {
        using var home = new Household();
        ICharacter[] heroes = [home.Recruit(Household.ANSA), home.Recruit(Household.ANSA)];
        var (progress, party) = (home.Get<IGameProgressManager>(), new List<ICharacter>());
        progress.SetParty("key", heroes);
        home.Player.RemoveCharacterFromPlayer(heroes[1], force: true);
        // All three heroes share one base id, and this one arrives after a place became free. The
        // saved position must not pass to him.
        home.Recruit(Household.ANSA);

        progress.GetParty("key", party);
        Assert.Equal([heroes[0]], party);
    }

    /// <summary>
    /// Only rank 3 counts: "2 4" has no match, as a higher rank does not stand in for it.
    /// </summary>
    [Theory]
    [InlineData(PartyRuleType.AtLeast, 2, "1 3", false)]
    [InlineData(PartyRuleType.AtLeast, 2, "3 1 3", true)]
    [InlineData(PartyRuleType.AtLeast, 1, "2 4", false)]
    [InlineData(PartyRuleType.AtMost, 0, "1 3", false)]
    [InlineData(PartyRuleType.AtMost, 1, "1 3", true)]
    [InlineData(PartyRuleType.AtMost, 1, "", false)]
    public void A_rule_for_the_party_counts_those_of_exactly_its_rank(PartyRuleType type, int count, string ranks, bool isValid)
    {
        using var home = new Household();
        // Without RemoveEmptyEntries, an empty text would yield one empty entry and int.Parse
        // would throw.
        var party = ranks.Split(' ', StringSplitOptions.RemoveEmptyEntries)
            .Select(rank => home.Get<ICharacterFactory>().CreateCharacterForPreview(Household.ANSA, int.Parse(rank), level: 1, ascension: 0)).ToList();

        Assert.Equal(isValid, new PartyBattleRule { Type = type, RequiredCount = count, Rules = [BattleRule.CreateRankRequirement(3)] }.IsPartyValid(party));
    }
}
