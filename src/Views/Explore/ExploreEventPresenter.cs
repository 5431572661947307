/*
 * Carries out on screen what the objects of a land cause: rewards, speech, dialogs, walks, battle
 * stages and the way back to the kingdom. ExploreMapObject receives it as its IExplorePresenter.
 * Effects in the land go through Visuals, dialogs through the story view model that
 * ExploreMapScreen also uses, and battle stages through a signal. The tasks of TellStory and Walk
 * end with the dialog or the walk, so a caller can play events one after the other, while Leave
 * only starts its work.
 */
using System.Numerics;
using Engine;
using Game.Art.Magic;
using Game.Battles.Hud;
using Game.Campaign;
using Game.Campaign.Episodes;
using Game.Explore.Hud;
using Game.Explore.Land;
using Game.Explore.Party;
using Game.Kit;
using Game.Rewards;
using Game.Rewards.Items;
using Game.Stages;
using Game.Tutorials;
using Game.Widgets.Stories;
using Infrastructure.Localization;
using Infrastructure.Signals;
using Infrastructure.Waiting;
using Infrastructure.Wiring;

namespace Game.Explore;

/// Displays the dialogs, rewards and other effects of the objects that the party meets while it explores a land.
public sealed class ExploreEventPresenter : Component, IExplorePresenter, ILateUpdate
{
    const float RewardSize = .8f, RewardRise = 232, BurstHeight = 150;

    [Inject] readonly CharacterStoryDialogViewModel story = null!;
    [Inject] readonly IEpisodeMapLookupService episodes = null!;
    [Inject] readonly ISagaDifficultyHolder difficulty = null!;
    [Inject] readonly CampaignBattleStageInfoViewModel.Factory stageInfos = null!;
    [Inject] readonly IExploreOrchestrator explore = null!;
    [Inject] readonly ICampaignSceneUIController campaign = null!;
    [Inject] readonly IProjectContextSignalBus signals = null!;

    public required ExploreMapVisuals Visuals { get; init; }
    public required ExploreQuestArrow QuestArrow { get; init; }
    public required BattleAnnouncement Announcement { get; init; }

    public IExploreQuestArrow Arrow => QuestArrow;

    /// <summary>
    /// The goal is in tiles, like the places of the objects. Null is passed while no quest target
    /// is set.
    /// </summary>
    public void LateUpdate() => Visuals.FadeHeroesInFrontOf(QuestArrow.TryGetTargetPosition(out var goal) ? goal : null);

    public void ShowReward(ExploreObject at, PlayerReward reward)
    {
        var burst = Visuals.objectsContainer.Standing("Burst", at.Place);
        burst.Effect("hit", BurstHeight);
        burst.Destroy(after: 2);
        // The object's place is in tiles, so it is multiplied by Tile first. RewardRise is added
        // afterwards and stays 232 scene units, whatever the tile size.
        QuickRewardCell.LoadQuickReward(reward, Visuals.objectsContainer, at.Place * LandPlacementExtensions.Tile + new Vector2(0, RewardRise),
            scale: RewardSize, amountPrefix: "+");
    }

    public void AnnounceRecruit() => Announcement.ShowWithMessage("Explore.NewHeroJoined".Translate(), Palette.Blue, pace: .24f);

    public void Say(ExploreObject speaker, string text, float seconds) => Visuals.ViewOf(speaker).Say(text, seconds);

    /// Shows a dialog and waits until it ends. Another dialog is finished first.
    public async Task TellStory(IReadOnlyList<StoryState> lines)
    {
        if (lines.Count == 0) return;
        // DestroyToken ends this wait and the one below when the component is destroyed, so
        // neither outlives the scene.
        await Loop.Until(() => !story.ShouldDisplay, DestroyToken);
        story.Init([.. lines.Select(CharacterStoryDialogViewModel.StoryState.Of)]);
        await Loop.Until(() => !story.ShouldDisplay, DestroyToken);
    }

    /// <summary>
    /// The path is in tiles and needs at least one point, because its last point becomes the
    /// walker's new place.
    /// </summary>
    public async Task Walk(ExploreObject walker, IReadOnlyList<Vector2> path)
    {
        if (Visuals.ViewOf(walker).Person is { } person)
        {
            // The avatar may still be missing when the walk is requested, so the walk starts only
            // once it exists.
            await Loop.Until(() => person.Avatar is not null, DestroyToken);
            await person.FollowPath(path);
        }
        // Set after the walk, so the object's place changes only when its figure has arrived. An
        // object without a person gets there at once.
        walker.Place = path[^1];
    }

    public void OpenStage(string stageId)
    {
        difficulty.Difficulty = SagaDifficulty.Normal;
        // If the id has no descriptor or the descriptor has no stage, nothing opens, but the
        // difficulty stays set to Normal.
        if (episodes.GetDescriptorByStageId(stageId)?.stageObject is { } stage)
            signals.TryFire(new ShowBattleStageInfoSignal(stageInfos.Create(stage, RewardsBoosterType.None, isExploreContext: true)));
    }

    public void Leave(bool shouldOpenCampaign) => LeaveFor(shouldOpenCampaign).Forget();

    /// <summary>
    /// EndExplore closes screens and unloads the land, so the campaign is shown only after that has
    /// finished.
    /// </summary>
    async Task LeaveFor(bool shouldOpenCampaign)
    {
        await explore.EndExplore();
        if (shouldOpenCampaign) await campaign.Show();
    }
}
