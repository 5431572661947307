using Engine;
using Game.Kit;
using Game.Stages;
using Infrastructure.Localization;
using Infrastructure.Wiring;

namespace Game.MultiBattles;

/// The button that stops a series of battles, with the number of the current battle.
public sealed class BattleSceneMultiBattleFooter : Component
{
    [Inject] readonly IMultiBattleManager multiBattles = null!;

    public required ActionButton stopButton { get; init; }

    protected override void OnEnable() =>
        stopButton.TopText = $"{"MultiBattle.Title".Translate().With(':')} {multiBattles.MultiBattlesCompleted + 1}/{multiBattles.RequestedAmountOfBattles}";
}
