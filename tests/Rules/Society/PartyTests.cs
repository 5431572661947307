/*
 * Tests the parties of simulated players against the real content tables. A party is asked for by
 * a seed, a number of days and requirements, and comes back as JSON text, which the tests parse
 * and look into. The test framework builds the class anew for each case and disposes of it
 * afterwards, so each case has a household of its own and finds no changes from another. The Party
 * helper fixes the seed at 5, which leaves days and requirements to make the difference.
 */
using System.Text.Json.Nodes;
using Game.Campaign;
using Game.Characters;
using Game.Dungeons;
using Game.Leaderboards;
using Game.PartySelection;
using Game.Stages;
using Infrastructure.Cloud;
using Tests.Players;
using Xunit;

namespace Tests.Society;

public sealed class PartyTests : IDisposable
{
    readonly Household home = new(new(), content: RealContent.Tables);

    public void Dispose() => home.Dispose();

    [Theory, InlineData(1), InlineData(60), InlineData(700)]
    public void A_party_is_the_same_each_time_and_leaves_nothing_in_the_save(int days)
    {
        var world = home.Get<ISimulatedPlayersContent>();
        // Counted before the first party is raised and again after the second, so an artifact that
        // raising a party adds to the player's data shows as a difference.
        var before = home.Player.data.EnemyArtifacts.Count;
        var party = JsonNode.Parse(world.PartyOf(5, days, new()))!;
        Assert.Equal(5, party["characters"]!.AsArray().Count);
        Assert.True((int)party["power"]! > 0);
        Assert.Equal((int)party["power"]!, (int)JsonNode.Parse(world.PartyOf(5, days, new()))!["power"]!);
        Assert.Equal(before, home.Player.data.EnemyArtifacts.Count);
        Assert.All(JsonNode.Parse(world.PartyOf(5, days, new(ClassId: 2)))!["characters"]!.AsArray(), hero => Assert.NotNull(hero!["extendedCharacter"]));
    }

    [Fact]
    public void Parties_that_are_raised_side_by_side_are_those_of_lords_who_come_alone()
    {
        var world = home.Get<ISimulatedPlayersContent>();
        var players = Enumerable.Range(0, 40).Select(number => new SimulatedPlayerSeed(number, 15 * number)).ToList();
        // Whole texts are compared in order, so place 4 of the batch must hold exactly what seed 4
        // at 60 days gets when asked for alone.
        Assert.Equal(players.Select(lord => world.PartyOf(lord.Seed, lord.Days, new())), world.PartiesOf(players, new()));
    }

    [Fact]
    public void A_lord_keeps_his_heroes_from_day_to_day()
    {
        // Thirty pairs of neighbouring days with five heroes each make 150 at most, so the lower
        // bound of 130 leaves room for 20 changes. The dragon has to be there on all thirty days.
        var (kept, dragons) = (0, 0);
        for (var day = 30; day < 60; day++)
        {
            kept += Heroes(day).Intersect(Heroes(day + 1)).Count();
            if (Party(day)["dragon"] is not null) dragons++;
        }
        Assert.InRange(kept, 130, 150);
        Assert.Equal(30, dragons);

        IEnumerable<int> Heroes(int day) => Party(day)["characters"]!.AsArray().Select(hero => (int)hero!["extendedCharacter"]!["baseId"]!);
    }

    /// Towers and dungeons require some heroes of a kind, and the highest difficulty of the campaign those of the land.
    [Fact]
    public void A_party_keeps_the_rules_of_a_stage()
    {
        var characters = home.Get<ICharacterFactory>();
        var dungeons = home.Get<IRovuvodeDefinitionProvider>().GetAll().SelectMany(dungeon => dungeon.Stages.Take(1));
        var lands = RealContent.Tables.Campaign.Stages.Values.DistinctBy(stage => stage.EpisodeNumberFromStageId());
        (BaseBattleStageData Stage, SagaDifficulty Difficulty)[] battles =
            [.. dungeons.SelectMany(stage => new[] { (stage, SagaDifficulty.Normal), (stage, SagaDifficulty.Hard) }), .. lands.Select(stage => (stage, SagaDifficulty.UltraNightmare))];
        foreach (var (stage, difficulty) in battles)
        {
            var rules = new PartyRules(stage.GetStartRules(difficulty));
            var party = Party(200, new(StageId: StageLeaderboardKey.ToBoardStageId(stage.StageID), Difficulty: (int)difficulty))["characters"]!.AsArray()
                .Select(hero => characters.CreateCharacterForPreview((int)hero!["extendedCharacter"]!["baseId"]!, isDragon: false)).ToList();
            Assert.Equal(5, party.Count);
            // Admits looks at one hero at a time and FindUnmetMinimum at the party as a whole, so
            // both are needed. The message names the battle because the loop ends at the first
            // failure.
            Assert.True(party.TrueForAll(rules.Admits) && rules.FindUnmetMinimum(party) == null, $"{stage.StageID}, {difficulty}");
        }
    }

    JsonNode Party(int days, SimulatedPartyRequirements? requirements = null) => JsonNode.Parse(home.Get<ISimulatedPlayersContent>().PartyOf(5, days, requirements ?? new()))!;
}
