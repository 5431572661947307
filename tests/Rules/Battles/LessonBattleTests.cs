/*
 * Checks that creating a battle with dialogs in stage 1-4 turns the auto-battle preference off,
 * while without dialogs, or in stage 1-5, it stays on. The test acts as the preferences provider
 * itself, so it can read what BattleInfoCreator has changed.
 */
using Game.Battles;
using Game.Battles.Starts;
using Game.Campaign;
using Game.Players;
using Tests.Players;
using Xunit;

namespace Tests.Battles;

public sealed class LessonBattleTests : IBattlePreferencesProvider
{
    /// <summary>
    /// Starts switched on, so that a false value at the end can only come from CreateBattleInfo.
    /// </summary>
    readonly PlayerBattleConfig habit = new() { isAutoBattleEnabled = true };

    PlayerBattleConfig IBattlePreferencesProvider.GetCurrentBattleConfig() => habit;
    PlayerBattleConfig IBattlePreferencesProvider.GetForConfigId(string? configId) => habit;

    [Theory]
    [InlineData("1-4", true, false), InlineData("1-4", false, true), InlineData("1-5", true, true)]
    public void Where_somebody_explains_what_to_do_the_heroes_wait_for_the_player(string stage, bool isNew, bool isAuto)
    {
        using var home = new Household(new(), content: RealContent.Tables);
        home.Create<BattleInfoCreator>(this)
            .CreateBattleInfo(new(RealContent.Tables.Campaign.Stages.Values.First(data => data.AnalyticsTitle == stage), SagaDifficulty.Normal) { showBattleDialogs = isNew });
        Assert.Equal(isAuto, habit.isAutoBattleEnabled);
    }
}
