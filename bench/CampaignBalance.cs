/*
 * Sends a single newcomer through all campaign stages in the order of the static data and prints
 * one row per stage.
 */
using Game.StaticData;
using Tests.Campaign;

/// How hard the campaign is for somebody who only ever goes on.
static class CampaignBalance
{
    [Benchmark("campaign", "how often a newcomer wins each stage, and in how many turns")]
    public static void Print()
    {
        DataLoader.Open(GameContent.Load());
        var newcomer = new Newcomer();
        foreach (var stage in DataLoader.gamesStaticData.Campaign.Stages.Values)
        {
            // Read before Play, so the row shows the levels with which the party came to the
            // stage.
            var levels = string.Join(' ', newcomer.Party.Select(hero => hero.level));
            var (percent, turns) = newcomer.Play(stage);
            Console.WriteLine($"{stage.AnalyticsTitle,-5} {stage.title,-26} won {percent,3} %   {turns,2:0} turns   enemies {stage.EnemyDefinition(default).Level,2}   party {levels}");
        }
    }
}
