using Game.Altars;
using Game.Campaign;
using Game.Dungeons;
using Game.Empire;
using Game.Empire.Catalogue;
using Game.Empire.Dialog;
using Game.GuildBosses;
using Game.Heroes.Army;
using Game.Passes;
using Game.Profiles;
using Game.Screens;
using Game.Screens.Dialogs;
using Game.Screens.Routing;
using Game.Summons;
using Game.Summons.List;
using Infrastructure.Signals;
using Infrastructure.Waiting;

namespace Game.QuickGo;

/// Opens the places to which quests, guides and other lists lead. Methods return null if a place isn't available.
public sealed class DestinationNavigator(MapScreensManager router, ICampaignSceneUIController campaign,
    ISummonListUIController summons, IReadOnlyList<IMainTabPage> pages,
    IUnlockConditionsManager unlocks, IEmpireManager empire, IProjectContextSignalBus signals)
{
    /// The tabs of the quest screen, from the left. Path contains the quests that are unlocked one after another.
    public enum QuestsTab { Daily, Weekly, Monthly, Path }

    /// Opens the campaign. Without a state, shows the next stage.
    public Action Campaign(CampaignSceneState? state = null) => () => ShowCampaign(state).Forget();

    public Action? Dungeons(RovuvodeCategory? category = null, RovuvodeType? type = null) =>
        ActionFor(new ShowDungeonsSignal(category, type), (type?.ToCategory() ?? category)?.ToMainScreenUnlockableItemType() ?? UnlockItemType.Rovuvode);

    public Action? Arena() => ActionFor(new ShowMainArenaSignal(), UnlockItemType.RuzOriArena);
    public Action? RaidsArena() => ActionFor(new ShowTowersArenaSignal(), UnlockItemType.TowersArena);
    public Action? MysteryIsland() => ActionFor(new ShowIslandSignal(), UnlockItemType.Vazovidi);
    public Action? Pillars() => ActionFor(new PillarsOfPowerOpenSignal(), UnlockItemType.PillarsOfPower);

    public Action? Guild() => Tab(MainTabBarButtonType.Guild);
    public Action? Guild(GuildScreenTab tab, GuildBossCategory? bossCategory = null) => router.GetOpenAction(new ShowGuildTabSignal(tab, bossCategory));
    public Action? GuildChat() => router.GetOpenAction(new ShowGuildChatSignal());

    /// The action that opens the rewards of a pass. Null if the pass isn't available.
    public Action? Pass(PassType pass) => router.GetOpenAction(new ShowBattlePassScreenSignal(pass, TopTabType.Rewards));
    public Action? LiveEvent(string? id) => router.GetOpenAction(new ShowLiveEventSignal(id));

    public Action? Altar(AltarOpenSignal request) => ActionFor(request, UnlockItemType.RankUpAltar);
    public Action? Heroes(HeroesScreen.State? state = null) => Tab(MainTabBarButtonType.Heroes, state);
    public Action? Dragons() => Heroes(new(shouldShowDragons: true));
    public Action? Quests(QuestsTab tab) => Tab(MainTabBarButtonType.Quests, (int)tab);
    public Action? Profile() => router.GetOpenAction(new MainProfileScreenRequestedSignal());

    public Action Summons(SummonId? summon = null) => () => summons.ShowSummonList(summon);
    public Action DragonSummons(SummonId? summon = null) => () => summons.ShowDragonSummonList(summon);
    public Action Fusions(int? eventId = null) => () => summons.ShowFusions(eventId);
    public Action DragonFusions(int? eventId = null) => () => summons.ShowDragonFusions(eventId);

    /// Returns an action that moves to a building in the kingdom and points the tutorial hand at what the player should do there. If the building isn't
    /// available yet, the action leads to the castle's upgrade.
    public Action Structure(EmpireStructureInstance structureInstance, StructureGuidanceType guidance = StructureGuidanceType.None, object? guidanceData = null,
        EmpireStructureDialogInfoViewMode? tab = null, int? subTab = null) => () =>
    {
        if (empire.GetOrCreateStructureManager(structureInstance).ShouldShowStructureSlot)
            signals.TryFire(new FocusOnStructureInstanceSignal(structureInstance, tab, subTab, guidanceType: guidance, additionalGuidanceData: guidanceData));
        else signals.TryFire(new FocusOnStructureInstanceSignal(empire.CastleManager.Instance, guidanceType: StructureGuidanceType.Upgrade));
    };

    public Action Workers(EmpireStructureInstance structureInstance)
        => Structure(structureInstance, tab: EmpireStructureDialogInfoViewMode.Overview, subTab: EmpireStructureMainDialogViewModel.ASSIGNMENTS_TAB_INDEX);

    /// The action that opens the default destination of an option in the quick navigation menu. Null for options that need more data.
    public Action? Of(GoOptionType type) => type switch
    {
        GoOptionType.GoToKingdom => StayHome,
        GoOptionType.OpenCampaign => Campaign(),
        GoOptionType.OpenRovuvode => Dungeons(),
        GoOptionType.OpenPotionRovuvode => Dungeons(RovuvodeCategory.Potions),
        GoOptionType.OpenArtifactsRovuvode or GoOptionType.RaidArtifactDungeons => Dungeons(RovuvodeCategory.Artifacts),
        GoOptionType.OpenAccessoriesRovuvode or GoOptionType.RaidAccessoryDungeons => Dungeons(RovuvodeCategory.Accessories),
        GoOptionType.OpenPhantomPortals => Dungeons(RovuvodeCategory.Phantom),
        GoOptionType.OpenDragonFoodRovuvode => Dungeons(RovuvodeCategory.DragonFood),
        GoOptionType.OpenRuzOri => Arena(),
        GoOptionType.OpenTowersArena => RaidsArena(),
        GoOptionType.OpenVazovidi => MysteryIsland(),
        GoOptionType.OpenGuildBoss => Guild(GuildScreenTab.Bosses),
        GoOptionType.OpenGuildBossActivities => Guild(GuildScreenTab.Activities),
        GoOptionType.OpenGuildBossChat => GuildChat(),
        GoOptionType.LevelUpAltar => Altar(new(AltarType.LevelUp, null)),
        GoOptionType.RankUpAltar => Altar(new(AltarType.RankUp, null)),
        GoOptionType.ShowHeroes => Heroes(),
        GoOptionType.ShowDragons => Dragons(),
        GoOptionType.OpenDailyQuests => Quests(QuestsTab.Daily),
        GoOptionType.SummonHeroes => Summons(),
        GoOptionType.OpenDragonSummon or GoOptionType.SummonDragons => DragonSummons(),
        GoOptionType.OpenDailySummon => Summons(SummonId.DailySummon),
        GoOptionType.OpenKingSummon => Summons(SummonId.KingsSummon),
        GoOptionType.OpenValorSummon => Summons(SummonId.ValorSummon),
        GoOptionType.OpenSupremeSummon => Summons(SummonId.SupremeSummon),
        _ => null,
    };

    /// Opens the campaign. If the player is exploring a land, he leaves it first. If he still has quests there, he stays in the land instead.
    async Task ShowCampaign(CampaignSceneState? state)
    {
        if (campaign.IsInExplore)
        {
            if (campaign.TryStartExploreFromCurrentZone()) return;
            await campaign.EndExplore();
        }
        await campaign.Show(state);
    }

    /// Leads to the kingdom. Does nothing, since all screens are closed before.
    static void StayHome() { }

    /// Returns an action that opens the requested screen or, if the feature `feature` is still locked, shows when it is unlocked. Null if no feature handles
    /// the request.
    Action? ActionFor<TSignal>(TSignal request, UnlockItemType feature) => router.GetOpenAction(request) is not { } navigate ? null : () =>
    {
        if (unlocks.IsUnlocked(feature)) navigate();
        else CharacterAlertDialog.LoadOkDialog(unlocks.LockedFeatureTooltipText(feature) ?? "", feature.PrettyName());
    };

    Action? Tab(MainTabBarButtonType tab, object? state = null) =>
        pages.Any(page => page.Tab == tab) ? () => signals.TryFire(new ToggleMainTabBarSignal(tab, state, shouldIgnoreInvisibility: true)) : null;
}
