/*
 * Fills the level-up page from the local player and the level configuration, not from the payload.
 * LoadState compares the benefits of the new level with those of the level before, shows the gain
 * in energy and the unlocked features, then passes the rewards to the reward area and plays the
 * sound. Prestiged players see neither energy nor features. OnCreate connects the buttons for
 * closing the page and for opening the list of level rewards.
 */
using Engine;
using Engine.Input;
using Engine.Typography;
using Game.Campaign;
using Game.Characters;
using Game.Completion.LevelPrizes;
using Game.Completion.Pieces;
using Game.Empire;
using Game.Kit;
using Game.Players;
using Game.Players.Levels;
using Game.Widgets.Audio;
using Game.Wording;
using Infrastructure.Localization;
using Infrastructure.Waiting;
using Infrastructure.Wiring;

namespace Game.Completion.Gifts;

/// Shows the player's new level and its rewards.
public sealed class PlayerLevelUpView : CompletionView
{
    const float CellsDelay = .5f;

    [Inject] readonly ILocalPlayerProvider players = null!;
    [Inject] readonly IPLayerProgressionConfigProvider levels = null!;
    /// <summary>
    /// Lazy, so the controller is resolved only when the player first taps the info button.
    /// </summary>
    [Inject] readonly Lazy<IPlayerLevelRewardsListUIController> prizes = null!;
    [Inject] readonly AudioManager audio = null!;

    public required Label levelText { get; init; }
    public required SceneObject energyContainer { get; init; }
    public required Label energyText { get; init; }
    public required SceneObject featuresContainer { get; init; }
    public required Label featuresText { get; init; }
    public required CompletionScreenRewardAreaView rewardAreaView { get; init; }
    public required ActionButton collectButton { get; init; }
    public required Button rewardsInfoButton { get; init; }

    public override void LoadState(ICompletionScreenMinimalPayload payload)
    {
        // Needs a local player; without one, the next line throws.
        var player = players.LocalPlayer!;
        var (benefits, before) = (levels.GetLevelConfig(player.DisplayLevel).Benefits, levels.GetLevelConfig(player.DisplayLevel - 1).Benefits);
        levelText.Text = $"{player.DisplayLevel}";

        // The cap is a total, so only the difference is shown: 60 after 55 gives "+5". Without a
        // rise, the container is hidden below.
        var energy = benefits.EnergyCap - before.EnergyCap;
        energyText.Text = $"+{energy}";
        energyContainer.SetActive(!player.IsPrestiged && energy > 0);

        var features = benefits.UnlockedFeatures.Where(feature => feature.ShouldAppearInLevelUpScreen()).Select(feature => feature.PrettyName()).ToList();
        featuresText.Text = $"{"General.Unlocked".Translate().With(':')} {string.Join("General.And".Translate(), features)}";
        featuresContainer.SetActive(!player.IsPrestiged && features.Count > 0);

        // The two nulls stand for first-time and labelled rewards, which a level-up doesn't have.
        // The returned time is not used, so the collect button doesn't wait for the rewards.
        rewardAreaView.Load(benefits.GetRewards(player.IsPrestiged), null, null, new() { shouldSortRewards = true, delay = CellsDelay });
        audio.PlayLevelUpSfx();
    }

    protected override void OnCreate()
    {
        collectButton.Clicked += HandleOnClosed;
        rewardsInfoButton.Clicked += () => prizes.Value.Show().Forget();
    }
}
