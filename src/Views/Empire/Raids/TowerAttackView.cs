/*
 * Puts a medal with a countdown on the home screen, which opens the stage dialog for the current
 * raid. Part builds the medal and hands its timer text and button to the view. OnCreate then
 * connects both to the game: the timer reads its seconds from the orchestrator, and a click asks
 * the factory for a view model and sends it in a signal.
 */
using Engine;
using Engine.Building;
using Engine.Input;
using Game.Home;
using Game.Kit;
using Game.Stages;
using Game.Widgets.Timers;
using Infrastructure.Signals;
using Infrastructure.Wiring;

namespace Game.Empire.Raids;

/// The button that opens the battle against enemies who raid one of the kingdom's towers, with the remaining time. Visible during a raid.
public sealed class TowerAttackView : Component
{
    [Inject] readonly TowerAttackOrchestrator attackOrchestrator = null!;
    [Inject] readonly TowerAttackStageInfoViewModel.Factory stageInfoViewModelFactory = null!;
    [Inject] readonly IProjectContextSignalBus signals = null!;

    public required TextTimerVisuals timerText { get; init; }
    public required Button startBattleButton { get; init; }

    protected override void OnCreate()
    {
        // Passes a function instead of a number, so that the timer can read the current value at
        // each refresh.
        timerText.SetRefreshMethod(() => attackOrchestrator.SecondsUntilEndActiveWindowEnds);
        startBattleButton.Clicked += () =>
        {
            // The view model is created at the click, so it belongs to the raid active then. If
            // there is none, the click has no effect.
            if (stageInfoViewModelFactory.Create() is { } raid) signals.TryFire(new ShowBattleStageInfoSignal(raid));
        };
    }

    internal sealed class Part : IHomeHudPart
    {
        public HomeHudSlot Place => HomeHudSlot.Raid;

        public void Build(SceneObject place)
        {
            var medal = new SceneObject("RaidMedal").Fill();
            var disc = medal.HudIconPlate("Raiders", Palette.Red);
            disc.Icon("battle", 58).Pulses();
            disc.Tag("Empire.TowerAttackView.Title", Palette.Red).Move(x: 12, y: -74).Object.Scale = new(.8f);
            var plate = disc.Plate("00:00:00", out var time).Move(y: -44);
            plate.Object.Scale = new(.85f);
            medal.Add(new TowerAttackView
            {
                timerText = plate.Object.Add(new TextTimerVisuals { displayText = time, digitalClockFormat = true }),
                startBattleButton = disc.Clickable(),
            });
            place.Add(medal);
        }
    }
}
