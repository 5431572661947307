/*
 * Fights battles made from the game's own content until the coverage finds nothing idle, and fails
 * if something stays idle or gets reported.
 */
using Game.StaticData;
using Tests.Infrastructure;
using Xunit;

namespace Tests.Battles;

public class ContentBattleTests
{
    [Fact]
    public void The_game_s_own_fighters_use_everything_the_rules_know()
    {
        var content = GameContent.Load();
        using var scope = DataLoader.Replace(content);
        using var reports = new Reports();
        var (battles, coverage) = (new ContentBattles(content), new KindCoverage());

        // Stops early once nothing is idle; otherwise all battles up to Count are fought.
        for (var number = 0; number < ContentBattles.Count && coverage.Idle.Any(); number++) coverage.Fight(battles.Create(number));

        Assert.Empty(coverage.Idle);
        Assert.Empty(reports.Messages);
    }
}
