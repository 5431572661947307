using Game.Campaign;
using Game.Dungeons;
using Tests.Players;

namespace Tests.Dungeons;

/// Completes as many levels of each dungeon as a party of that day can. Hard is only unlocked by those who have reached the end.
sealed class GrownDungeons : IGrownShare
{
    public void Grow(Household home, Pace pace)
    {
        var (progress, dungeons) = (home.Get<IRovuvodeProgressManager>(), home.Get<IRovuvodeDefinitionProvider>());
        var deepest = pace.Day switch { < 7 => 1, < 30 => 4, < 180 => 9, _ => 20 };
        foreach (var dungeon in dungeons.GetAll().Where(dungeon => dungeon.Type.ToCategory() != RovuvodeCategory.SeasonalBoss))
            for (var level = 0; level < Math.Min(deepest, dungeon.StagesCount); level++)
                progress.CompleteRovuvodeLevel(dungeon.Type, level, new(turnsTaken: 9 + level, timeTaken: 71_000 + 9_000 * level), didUseAutoBattle: false, SagaDifficulty.Normal, isQuickBattle: false);
        if (pace.Day >= 7) home.Player.data.rovuvodeProgressData.MarkVisitedCategory(RovuvodeCategory.Accessories);
    }
}
