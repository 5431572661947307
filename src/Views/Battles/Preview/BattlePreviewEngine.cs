using Engine;
using Game.Battles.Board;
using Game.Battles.Map;
using Game.Characters;
using Infrastructure.Waiting;
using Infrastructure.Wiring;

namespace Game.Battles.Preview;

/// Shows the player what an ability does: plays it on a map with the rules of a real battle, then resets the scene.
public sealed class BattlePreviewEngine : Component
{
    const int FramesToLook = 200;
    const double TimeoutSeconds = 5;
    [Inject] readonly BattleMapVisuals battleMapVisuals = null!;
    [Inject] readonly IBattlePreviewUI battlePreviewUI = null!;
    [Inject] readonly ICharacterFactory characterFactory = null!;
    CancellationTokenSource? running;

    public AbilityPreviewScenario? Scenario { get; private set; }

    protected override void OnStart()
    {
        Listen(() => battlePreviewUI.OnPlayRequested += Play, () => battlePreviewUI.OnPlayRequested -= Play);
        Listen(() => battlePreviewUI.OnActorChanged += Arrange, () => battlePreviewUI.OnActorChanged -= Arrange);
        Listen(() => battlePreviewUI.OnTargetChanged += Arrange, () => battlePreviewUI.OnTargetChanged -= Arrange);
        Listen(() => battlePreviewUI.OnAbilityChanged += Arrange, () => battlePreviewUI.OnAbilityChanged -= Arrange);
        battleMapVisuals.CameraController.Covered = battlePreviewUI.Covered;
        battleMapVisuals.CameraController.IsPanDisabled = true;
        Arrange();
    }

    protected override void OnDestroy() => running?.Cancel();

    void Play() => Begin(PlayAbility);
    void Arrange() => Begin(SetupForScenario);

    /// Starts the demonstration of an ability. Cancels the previous one, since all use the same board.
    void Begin(Func<CancellationToken, Task> work)
    {
        running?.Cancel();
        running = new();
        work(running.Token).Forget();
    }

    Task SetupForScenario(CancellationToken token)
    {
        var (actor, ability) = (battlePreviewUI.SelectedActor, battlePreviewUI.SelectedAbility);
        var abilityIndex = actor.ContextData.AllCharacterAbilities.ToList().IndexOf(ability!);
        Scenario = new(actor.BaseData.id, abilityIndex, battlePreviewUI.SelectedTargetId, characterFactory, battleMapVisuals);
        battleMapVisuals.Show(Scenario.Battle, Scenery.Of(BattleScenery.Woods));
        return Scenario.Draw(token);
    }

    /// Plays the ability, then resets the board for the next demonstration. If the animations don't end in time, the board isn't reset.
    async Task PlayAbility(CancellationToken token)
    {
        await SetupForScenario(token);
        await Scenario!.Play(token);
        await Loop.Frames(FramesToLook, token);
        var animations = battleMapVisuals.WaitForCharacterAnimationsToFinish(token).AsTask();
        if (await Loop.Until(() => animations.IsCompleted, TimeoutSeconds, token)) await SetupForScenario(token);
    }
}
