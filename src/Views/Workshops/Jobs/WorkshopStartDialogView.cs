/*
 * Shows one job before it starts, and starts it at the normal pace or at once for diamonds.
 * UpdatePayload has to store the request before OnEnable runs, because texts, times, costs and
 * odds are read through it. Whether the workshop is a SummonWorkshop decides between two displays:
 * chances by rarity, or possible gear. While the dialog is open, changes of gold or inventory
 * rebuild the requirements, and an upgrade refreshes the times. Both start buttons first try to
 * lead to a missing requirement and otherwise turn to the job controller.
 */
using Engine;
using Engine.Input;
using Engine.Typography;
using Game.Artifacts;
using Game.Characters;
using Game.Empire;
using Game.Empire.Dialog;
using Game.Kit;
using Game.Pools;
using Game.Rewards;
using Game.Rewards.Probabilities;
using Game.Screens.Controllers;
using Game.Screens.Dialogs;
using Game.StaticData.Icons;
using Game.Summons;
using Game.Summons.Odds;
using Game.Tutorials;
using Game.Wording;
using Game.Workshops.Forge;
using Infrastructure.Formatting;
using Infrastructure.Localization;
using Infrastructure.Waiting;
using Infrastructure.Wiring;

namespace Game.Workshops.Jobs;

/// The job to show. HasHand adds a tutorial hand at a missing requirement, otherwise at the start button.
public sealed record WorkshopStartDialogRequest(Workshop Workshop, int Level, bool HasHand = false);

/// The dialog for starting a job: its cost, duration and possible results.
public sealed class WorkshopStartDialogView(TemplateListItemManager<ChanceStatsCell> chances) : ModalPopup, IUIControllerView<WorkshopStartDialogRequest>
{
    [Inject] readonly StructureInfoRowFactory structureRowFactory = null!;
    [Inject] readonly WorkshopJobController jobController = null!;
    [Inject] readonly WorkshopConfig workshopConfig = null!;
    [Inject] readonly IPlayerSummonManager summons = null!;
    [Inject] readonly IRewardsProbabilitiesDialogUIController gearOdds = null!;
    [Inject] readonly IUIController<SummonStatsDialogRequest> eggOdds = null!;
    WorkshopStartDialogRequest request = null!;
    TutorialHandObject? hand;

    public required ArchedLabel title { get; init; }
    public required Button infoButton { get; init; }
    public required SceneObject needs { get; init; }
    public required SceneObject gear { get; init; }
    public required Label numberOfArtifactsText { get; init; }
    public required RewardsPanel rewardsPanel { get; init; }
    public required ActionButton startButton { get; init; }
    public required ActionButton skipButton { get; init; }

    Workshop Workshop => request.Workshop;
    int Level => request.Level;
    /// <summary>
    /// Levels count from 1 and the list from 0, so level 1 reads Levels[0]. Used for workshops
    /// without summons.
    /// </summary>
    ArtifactRewardMutationData GearOdds => ForgeArtifactGenerator.OddsOf(workshopConfig.Forge.Levels[Level - 1], workshopConfig.Forge.PossibleSetIds);

    public void UpdatePayload(WorkshopStartDialogRequest payload) => request = payload;

    protected override void OnCreate()
    {
        infoButton.Clicked += ShowOdds;
        startButton.Clicked += () =>
        {
            // Closes only when Start returns true, so a refused start leaves the dialog open.
            if (!TryOpenMissingRequirement() && jobController.Start(Workshop, Level)) Close();
        };
        skipButton.Clicked += () =>
        {
            // The dialog isn't closed here but by the callback, once StartAtOnce reports the
            // start.
            if (!TryOpenMissingRequirement()) jobController.StartAtOnce(Workshop, Level, onStarted: CloseIfShowing);
        };
    }

    protected override void OnEnable()
    {
        var player = LocalPlayer!;
        ListenWhileOn(() => player.onPlayerGoldChanged += ShowNeeds, () => player.onPlayerGoldChanged -= ShowNeeds);
        ListenWhileOn(() => player.onPlayerInventoryChanged += ShowNeeds, () => player.onPlayerInventoryChanged -= ShowNeeds);
        ListenWhileOn<EmpireStructureUpgradedSignal>(ShowTime);               // an upgrade makes jobs faster
        // Null for a workshop that isn't a SummonWorkshop, which is how the rest of this method
        // tells gear from summons.
        var summon = (Workshop as SummonWorkshop)?.ConfigOf(Level);
        title.Text = summon?.DisplayName ?? "Forge.ListItem.Title".Translate(("level", Level));
        startButton.Text = WorkshopTexts.Of(Workshop.House).Start.Translate();
        ShowTime();
        // Gear has no summon and dragons have IsDragonSummon, so the button is hidden for the
        // other summons, the heroes.
        infoButton.Object.SetActive(summon is null or { IsDragonSummon: true });
        if (gear.SetActiveState(summon is null)) ShowGear();
        // Runs for gear too, so that the chances of an earlier opening don't remain.
        chances.DeleteAll();
        if (summon is not null) chances.CreateItem().LoadCell(ObjectRarityExtension.OBJECT_RARITY_ORDER.Select(rarity => Chance(summon, rarity)));
        ShowNeeds();
    }

    void ShowTime()
    {
        startButton.TopText = TimeFormatter.DigitalClockFormatterWithDays(Workshop.SecondsFor(Level));
        skipButton.ShowPrice("diamond", Workshop.GetInstantCost(Level).ToGameString());
    }

    /// <summary>
    /// Divides the configured value by 100, so 100 becomes 1. A summon without a probability map
    /// gets 0 for the rarity.
    /// </summary>
    static ChanceStatsCellViewModel Chance(SummonConfigData summon, ObjectRarity rarity) => new(
        summon.IsDragonSummon
            ? "DragonPit.HatchDialog.ProbabilitiesLine.GeneralText".Translate(("rarity", rarity.Translate()))
            : GameConsts.GeneralStrings.Pair(rarity.Translate(), "SummonInfo.Hero".Translate()),
        (summon.categoryProbabilityMap?[rarity] ?? 0) / 100)
    {
        Sprite = (summon.IsDragonSummon ? TavernSprites.Dragons : TavernSprites.Heroes).EmptyHero,
        Rarity = rarity,
    };

    void ShowGear()
    {
        List<PlayerReward> possible = [];
        possible.AddPossibleArtifactRewards(GearOdds);
        numberOfArtifactsText.Text = $"× {workshopConfig.Forge.Levels[Level - 1].ArtifactCount}";
        rewardsPanel.ShowRewards(possible, options: RewardsPanelOptions.Plain with { hideAmount = true, shouldSortRewards = true });
    }

    void ShowNeeds()
    {
        needs.Clear();
        // ToList creates the rows right away; the query alone would build nothing until it is
        // read. An entry is null for a row without a button.
        var requirementButtons = Workshop.Requirements(Level)
            .Select(requirement => structureRowFactory.Requirement(needs, requirement, WorkshopStartScene.Width)).ToList();
        if (hand is { IsAlive: true }) hand.Object.Destroy();                 // also removes the hand of a previous opening
        // The first row with a button gets the hand: [null, b] gives b, while [null, null] gives
        // the start button.
        hand = request.HasHand ? (requirementButtons.Find(button => button is not null) ?? startButton).PointingHand() : null;
    }

    bool TryOpenMissingRequirement()
    {
        // Looks at the first unmet requirement and no further. If there is none, or its
        // amountRequired is 0 or less, the result is false and the caller goes on to the job
        // controller.
        if (Workshop.Requirements(Level).FirstOrDefault(requirement => !requirement.areRequirementsMet) is not { amountRequired: > 0 } missing) return false;
        structureRowFactory.Get(missing);
        return true;
    }

    void ShowOdds()
    {
        // Artifacts get a single entry of weight 1, a random artifact, with the details in
        // GearOdds. For a summon, nothing opens if SummonOf returns null.
        if (Workshop is not SummonWorkshop pit)
            gearOdds.ShowWithViewModel(new RewardProbabilitiesViewModel(
                [[new() { playerReward = PlayerReward.PlayerArtifactReward(0, 1, ArtifactType.RandomArtifact, 0), weight = 1 }]], artifacts: GearOdds)
            {
                Title = $"{"Forge.ScreenTitle".Translate()} - {"Forge.ListItem.Title".Translate(("level", Level))}",
            });
        else if (pit.SummonOf(Level) is { } egg)
            eggOdds.Show(new(() => new SummonStatsDialogViewModel(egg, summons), new PitInfo(egg), "DragonPit.ProbabilitiesDialog.Title".Translate())).Forget();
    }

    sealed record PitInfo(SummonInstanceData SummonInstanceData) : ISummonStatsDialogViewModel
    {
        public string TextComponentText => "DragonPit.ProbabilitiesDialog.InfoTab.Content".Translate();
    }
}
