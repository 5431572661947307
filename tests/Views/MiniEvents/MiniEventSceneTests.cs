/*
 * Supplies sample scenes of three mini events, each opened by name and, for one of them, on the
 * tab of the seasonal boss. Run makes the view model from the event's row in the real tables.
 */
using Game.MiniEvents;
using Infrastructure.Clocks;
using Tests.Screens;

namespace Tests.MiniEvents;

public sealed class MiniEventSceneTests : SceneTests
{
    public override IEnumerable<Sample> Samples => [Event("Starter"), Event("PhantomPortal"), Event("Easter2026", MiniEventTabType.SeasonalBoss)];

    static Sample Event(string name, MiniEventTabType tab = default) => new(MiniEventScene.Name)
    {
        Name = $"MiniEvent-{name}",
        Opening = game => game.Show(new ShowMiniEventScreenSignal(game.Host.Services.Get<MiniEventViewModel.Neighbours>().Run(name), tab)),
    };
}

static class MiniEventWords
{
    /// Starts a mini event, whatever other events are active.
    public static IMiniEventViewModel Run(this MiniEventViewModel.Neighbours services, string name)
    {
        var definition = RealContent.Tables.Rows<MiniEventDataObject>()[name];
        // The quests are set up before the view model is made from the same definition. The end
        // lies four days after the game's clock, so the event is still running when shown.
        services.Quests.InitMiniEventMissions(definition.Missions!, definition.Type);
        return new MiniEventViewModel(services, definition, new() { endtimeStamp = services.Clock.Now.AddDays(4).toRoundedTimestamp() }, isSeasonal: false);
    }
}
