/*
 * Shows how a battle ended by switching between a victory and a defeat scenery, playing the
 * matching sound, and letting the party celebrate shortly after the view is enabled. A derived
 * class supplies the party through `Fighters` and the wish to celebrate through `IsCelebrated`,
 * and calls `ShowOutcome` when it loads a result. Both properties are read late, at the click or
 * after the delay, so a newer result takes effect without subscribing again.
 */
using Engine;
using Engine.Building;
using Engine.Input;
using Game.Completion.Counts;
using Game.Completion.Pieces;
using Game.Kit.Surfaces;
using Game.Screens.Controllers;
using Game.Stages.AfterBattle;
using Game.Widgets.Audio;
using Infrastructure.Waiting;
using Infrastructure.Wiring;

namespace Game.Completion.Results;

/// The result of a battle: title, party, rewards and statistics.
public abstract class BattleOutcomeView : CompletionView
{
    const float CelebrationDelay = .4f;

    [Inject] readonly Lazy<IUIController<BattleStatsViewModel>> battleStats = null!;
    [Inject] readonly AudioManager audio = null!;

    public required SceneObject victoryScenery { get; init; }
    public required SceneObject defeatScenery { get; init; }
    public required CompletionScreenTitleAreaView titleAreaView { get; init; }
    public required ReasonStageVictory heroContainer { get; init; }
    public required CompletionScreenRewardAreaView rewardAreaView { get; init; }
    public required Button battleStatsButton { get; init; }

    protected abstract CompletionScreenCharactersData? Fighters { get; }
    protected abstract bool IsCelebrated { get; }

    internal static (SceneObject Victory, SceneObject Defeat) Sceneries(ScaledPageLayout page, float defeatAt, float up)
    {
        var victory = page.Backdrop("victory", line: 790, at: 790, up);
        var defeat = page.Backdrop("lost-field", line: 750, at: defeatAt, up);
        defeat.Paint(new SceneBottomFade()).DockBottom(960).Move(y: -170);
        victory.Confetti().Top(y: 420);
        return (victory.Object, defeat.Object);
    }

    /// <summary>
    /// The party is looked up at the click. A result without one makes the click do nothing.
    /// </summary>
    protected override void OnCreate() => battleStatsButton.Clicked += () =>
    {
        if (Fighters is { } party) battleStats.Value.Show(new(party.StartingCharacters, party.Dragon, party.SpawnToSummoner)).Forget();
    };

    /// <summary>
    /// `IsCelebrated` is read after the wait, so code that reacts to a result within these .4
    /// seconds can still turn the celebration off.
    /// </summary>
    protected override void OnEnable() => _ = Run(async token =>
    {
        await Loop.Delay(CelebrationDelay, unscaled: true, token);
        await heroContainer.RewardAccepted(IsCelebrated, token);
    });

    protected void ShowOutcome(bool isVictory)
    {
        victoryScenery.SetActive(isVictory);
        defeatScenery.SetActive(!isVictory);
        audio.PlayStageCompletionSfx(isVictory);
    }
}
