/*
 * Checks how live events read their point rules and what those rules are worth. The theory builds
 * a LiveEvent from a mission type and a rules text, lets GetRules interpret it, and flattens the
 * help sections into one line for comparison. The fact skips the text and calls CalculatePoints on
 * a rules object built by hand.
 */
using Game.Characters;
using Game.LiveEvents;
using Game.LiveEvents.Points;
using Game.Missions;
using Game.StaticData;
using Infrastructure.Clocks;
using Xunit;
using static Game.Missions.MissionType;

namespace Tests.LiveEvents;

public sealed class PointRulesTests
{
    /// Each rule is written as icon, text and points. Each section begins with its title.
    [Theory]
    [InlineData(TrainHeroesEvent, """{ "levelUpByRank": [10, 10, 20, 0, 20], "rankUp": [5, 5, 5, 8] }""",
        "Points for leveling up, by rank: 0 Rank 1 - 2 10, 0 Rank 3 20, 0 Rank 5 20; Points for ranking up, by rank: 0 Rank 1 - 3 5, 0 Rank 4 8")]
    [InlineData(UpgradeArtitactEventAndPeriodic, """{ "info": [{ "level": 4, "pointsByRank": [10, 10, 0, 20] }, { "level": 8, "pointsByRank": [10, 0] }] }""", "To level 4: 0 Rank 4 20")]
    [InlineData(AccessoriesHuntEvent, """{ "typeToPointsByRank": { "ring": [0, 0, 30, 40], "amulet": [10, 0, 30] } }""",
        "Points for <color=orange>Ring</color>, by rank: 2 Rank 3 30, 2 Rank 4 40; Points for <color=orange>Amulet</color>, by rank: 2 Rank 3 30")]
    [InlineData(RecruitHeroesTournament, """{ "pointsByRarity": { "uncommon": 5 } }""", "Points by rarity: 1 <style=Uncommon>Uncommon</style> 5; Points for Valor heroes, by rarity: ")]
    [InlineData(ArtifactHuntEvent, """{ "rarityToPointsByRank": { "rare": [5, 5], "epic": [5, 5] }, "extraPointsBySubstats": [2, 0] }""",
        "Points for artifacts, by rank: 0 Rank 1 - 2 5; More points for perks: 1 1 perk 2, 1 2 perks 0")]
    [InlineData(TrainAndSummonDeck, """{ "upgradeHeroRules": { "levelUpPoints": [1] }, "summonRules": { "info": [{ "currency": 0, "points": 3 }, { "currency": 8, "points": 4 }] } }""",
        "Points for leveling up, by rank: 0 Rank 1 1; Coins for each brew: 5 <style=Uncommon>Daily Brew</style> 3; Coins for each egg: 6 <style=Rare>Dragon Egg</style> 4")]
    [InlineData(SignInEvent, """{ "pointsPerSignIn": 7 }""", "For every day you visit: 0 For every day you visit 7")]
    [InlineData(SignInEvent, "every day", null)]
    [InlineData(CountLoginForDays, "{}", null)]
    public void Rules_explain_themselves(MissionType kind, string rules, string? expected)
    {
        // The real tables stay in place only until the method returns, when the scope is disposed.
        using var content = DataLoader.Replace(RealContent.Tables);
        // The id joins kind and text length, so the two SignInEvent rows differ (24 and 9
        // characters). A new row of the same kind needs another length to get an id of its own.
        var read = new LiveEvent(new() { id = $"{kind}{rules.Length}", missionType = kind, pointRules = rules }, new(), GameClock.Current).GetRules();
        // No rules at all must stay null here, apart from rules that have no sections, which would
        // give an empty text.
        Assert.Equal(expected, read == null ? null : string.Join("; ", read.HelpSections.Select(section =>
            $"{section.Title}: {string.Join(", ", section.Columns.Select(row => $"{row.IconIndex} {row.Label} {row.Value}"))}")));
        // Reading the property twice must yield the same object, not an equal copy. Without rules
        // both sides are null and this passes.
        Assert.Same(read?.HelpSections, read?.HelpSections);
    }

    [Fact]
    public void An_artifact_is_worth_its_rank_and_more_for_what_is_special()
    {
        var rules = new ArtifactsEventOrTournamentRules { rarityToPointsByRank = new() { { ObjectRarity.Rare, [5, 10, 20] } }, extraPointsBySubstats = [3] };
        // Rank 1 takes the first entry, and rank 0 takes it too; rank 3 gives 20 and rank 7, past
        // the end, 0. One extra adds 3 to make 8, two extras find no entry and add nothing. Epic
        // isn't listed, so it gives 0 even with an extra.
        Assert.Equal([5, 5, 20, 0, 8, 5, 0], new[] { Of(0), Of(1), Of(3), Of(7), Of(1, extra: 1), Of(1, extra: 2), rules.CalculatePoints("e", 1, ObjectRarity.Epic, 1) });

        int Of(int rank, int extra = 0) => rules.CalculatePoints("e", rank, ObjectRarity.Rare, extra);
    }
}
