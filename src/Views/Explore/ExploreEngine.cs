using Game.Analytics;
using Game.Battles.Starts;
using Game.Campaign;
using Game.Characters;
using Game.Completion.Actions;
using Game.Explore.Party;
using Game.PartySelection;
using Game.Players;
using Infrastructure.Localization;
using Infrastructure.Signals;
using Infrastructure.Waiting;

namespace Game.Explore;

/// Places the party on the map of the land that the player explores, and updates it when he changes its members.
public sealed class ExploreEngine(
    IExploreOrchestrator explore, ExploreMapObject map, ExploreMapVisuals visuals, ILocalPlayerProvider players, IGameProgressManager progress,
    IBattleInfoCreator battles, PartySelectionViewModel.Factory selections, IBattleStageFlowBottomActionsViewModelProvider rows, IAnalyticsManager analytics,
    IProjectContextSignalBus signals, IFrameScheduler frameScheduler) : IDisposable
{
    readonly SubscriptionSet subscriptionSet = new();
    readonly ICharacter?[] currentPartyByPosition = new ICharacter?[IPlayer.PARTY_MAX_SIZE];
    bool isPartyRefreshInProgress, isPartyOutdated;

    /// Raised when a hero has joined or left the party that explores the land.
    public event Action? PartyChanged;

    /// The number of heroes who could still join the party. 0 if it is full.
    public int WaitingHeroes => currentPartyByPosition.Contains(null)
        ? Player.AllCharacters.Count(hero => !hero.IsDragon && !currentPartyByPosition.Contains(hero)) : 0;

    IPlayer Player => players.LocalPlayer!;
    string PartyKeyPrefix => PlayerPartyKeyProvider.ConstructPartyKeyForCampaign(map.Zone.relatedCampaignEpisode, SagaDifficulty.Normal);

    public async Task StartupSequence(CancellationToken cancellation)
    {
        subscriptionSet.To(() => Player.OnCharacterJoinedPlayer += OnCharacterJoined, () => Player.OnCharacterJoinedPlayer -= OnCharacterJoined);
        subscriptionSet.To(() => Player.OnCharacterRemovedFromPlayer += OnCharacterRemoved, () => Player.OnCharacterRemovedFromPlayer -= OnCharacterRemoved);
        subscriptionSet.To<PartySelectionAcceptedSignal>(signals, _ => PartySelectionConfirmed().Forget());
        analytics.ReportExploreStart(map.Id);
        var record = map.SaveData;
        var isLookingRight = record.playerPartyShouldLookRight ?? map.ShouldPartyLookRight;
        CacheCurrentPartyByPosition(explore.CurrExploreInfo!.partyCharacters);
        visuals.playerController.SetPosition(ExploreMapObject.PlaceOf(Player, map.Zone));
        List<Task> pending = [];
        for (var slot = 0; slot < currentPartyByPosition.Length; slot++)
            if (currentPartyByPosition[slot] is { } hero)
                pending.Add(visuals.InstantiatePartyCharacter(hero,
                    visuals.GetHeroController(HeroBefore(slot, currentPartyByPosition)), isLookingRight, cancellation));
        pending.Add(visuals.LoadPeople());
        await Task.WhenAll(pending);
        LineUp();                                                 // closes gaps, since some heroes may not have been loaded
        PartyChanged?.Invoke();
    }

    public void Dispose() => subscriptionSet.Dispose();

    public void OnEditPartyRequested()
    {
        var battle = battles.CreateFauxBattleInfoForPartySelection(PlayerPartyKeyProvider.CAMPAIGN_PARTY_KEY, PartyKeyPrefix, forceDragonsSupport: true);
        battle.PartyKeyPreset = progress.GetLastPickedPartyPreset(PartyKeyPrefix);
        signals.Fire(new PartySelectionSignal(
            selections.Create(battle, rows.GetViewModelForAssignmentsPartySelection(), customTitle: "Explore.PartySelection.Title".Translate())));
    }

    /// Assigns the party's heroes to their places in the row in which they walk through the land. Heroes without a valid place get the first free one.
    void CacheCurrentPartyByPosition(IReadOnlyList<ICharacter> party)
    {
        foreach (var hero in party.Take(currentPartyByPosition.Length))
        {
            if (hero.Position < 0 || hero.Position >= currentPartyByPosition.Length || currentPartyByPosition[hero.Position] is not null)
                hero.Position = Array.IndexOf(currentPartyByPosition, null);
            currentPartyByPosition[hero.Position] = hero;
        }
    }

    /// Adds a hero whom the player has just received to the party that explores the land, if there is room. isQuiet, which prevents announcements, isn't used
    /// here.
    void OnCharacterJoined(ICharacter newcomer, bool isQuiet)
    {
        if (newcomer.IsDragon || Array.IndexOf(currentPartyByPosition, null) is not (>= 0 and var slot)) return;
        newcomer.Position = slot;
        currentPartyByPosition[slot] = newcomer;
        PartyChanged?.Invoke();
        visuals.InstantiatePartyCharacter(newcomer, visuals.GetHeroController(HeroBefore(slot, currentPartyByPosition)), shouldLookRight: true, default)
            .Forget();
    }

    /// Removes a hero from the exploring party after he was sacrificed at an altar, which can also be opened while exploring.
    void OnCharacterRemoved(ICharacter hero)
    {
        if (Array.IndexOf(currentPartyByPosition, hero) is not (>= 0 and var slot)) return;
        currentPartyByPosition[slot] = null;
        visuals.RemoveCharacter(hero);
        LineUp();
        PartyChanged?.Invoke();
    }

    async Task PartySelectionConfirmed()
    {
        isPartyOutdated = true;
        if (isPartyRefreshInProgress) return;                     // the current refresh of the party will be repeated
        isPartyRefreshInProgress = true;
        try
        {
            while (isPartyOutdated)
            {
                await frameScheduler.Next();                              // waits until the party is saved
                isPartyOutdated = false;
                await RefreshPartyFromPersisted();
            }
        }
        finally { isPartyRefreshInProgress = false; }
    }

    async Task RefreshPartyFromPersisted()
    {
        var (chosen, party) = (new List<ICharacter>(), new ICharacter?[currentPartyByPosition.Length]);
        PartyQuery.SelectPartyByAssignments(Player.AllCharacters, progress.GetAssignmentsForPartyKeyPrefix(PartyKeyPrefix), chosen);
        if (chosen.Count == 0) return;                            // the party was selected for a battle elsewhere
        foreach (var hero in chosen.Where(hero => hero.Position >= 0 && hero.Position < party.Length)) party[hero.Position] = hero;
        List<int> changed = [.. Enumerable.Range(0, party.Length).Where(slot => party[slot] != currentPartyByPosition[slot])];
        foreach (var slot in changed)
            if (currentPartyByPosition[slot] is { } drawn) visuals.RemoveCharacter(drawn);
        party.CopyTo(currentPartyByPosition, 0);
        PartyChanged?.Invoke();
        foreach (var slot in changed)
            if (party[slot] is { } hero)
                await visuals.InstantiatePartyCharacter(hero, visuals.GetHeroController(HeroBefore(slot, party)), shouldLookRight: true, default);
        LineUp();                                                 // a hero may have joined meanwhile
    }

    /// Lines up the party on the map of the explored land: each hero follows the one in front of him.
    void LineUp()
    {
        for (var slot = 0; slot < currentPartyByPosition.Length; slot++)
            if (currentPartyByPosition[slot] is { } hero) visuals.SetCharacterFollowTarget(hero, HeroBefore(slot, currentPartyByPosition));
    }

    static ICharacter? HeroBefore(int slot, ICharacter?[] party) => party.Take(slot).LastOrDefault(hero => hero is not null);
}
