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

/// Puts the party into a land, and keeps it the one that the player has chosen.
public sealed class ExploreEngine(
    IExploreOrchestrator explore, ExploreMapObject map, ExploreMapVisuals visuals, ILocalPlayerProvider players, IGameProgressManager progress,
    IBattleInfoCreator battles, PartySelectionViewModel.Factory selections, IBattleStageFlowBottomActionsViewModelProvider rows, IAnalyticsManager analytics,
    IProjectContextSignalBus signals, IFrameScheduler frameScheduler) : IDisposable
{
    readonly SubscriptionSet subscriptionSet = new();
    readonly ICharacter?[] currentPartyByPosition = new ICharacter?[IPlayer.PARTY_MAX_SIZE];
    bool isPartyRefreshInProgress, isPartyOutdated;

    /// Somebody came along, or stays at home.
    public event Action? PartyChanged;

    /// How many could still come along: nobody when every place is taken.
    public int WaitingHeroes => currentPartyByPosition.Contains(null)
        ? Player.AllCharacters.Count(hero => !hero.IsDragon && !currentPartyByPosition.Contains(hero)) : 0;

    IPlayer Player => players.LocalPlayer!;
    string PartyKeyPrefix => PlayerPartyKeyProvider.ConstructPartyKeyForCampaign(map.Zone.relatedCampaignEpisode, SagaDifficulty.Normal);

    public async Task StartupSequence(CancellationToken cancellation)
    {
        subscriptionSet.To(() => Player.OnCharacterJoinedPlayer += Welcome, () => Player.OnCharacterJoinedPlayer -= Welcome);
        subscriptionSet.To(() => Player.OnCharacterRemovedFromPlayer += Leave, () => Player.OnCharacterRemovedFromPlayer -= Leave);
        subscriptionSet.To<PartySelectionAcceptedSignal>(signals, _ => PartySelectionConfirmed().Forget());
        analytics.ReportExploreStart(map.Id);
        var record = map.SaveData;
        var isLookingRight = record.playerPartyShouldLookRight ?? map.ShouldPartyLookRight;
        CacheCurrentPartyByPosition(explore.CurrExploreInfo!.partyCharacters);
        visuals.playerController.SetPosition(ExploreMapObject.PlaceOf(Player, map.Zone));
        List<Task> coming = [];
        for (var slot = 0; slot < currentPartyByPosition.Length; slot++)
            if (currentPartyByPosition[slot] is { } hero)
                coming.Add(visuals.InstantiatePartyCharacter(hero,
                    visuals.GetHeroController(Before(slot, currentPartyByPosition)), isLookingRight, cancellation));
        coming.Add(visuals.LoadPeople());
        await Task.WhenAll(coming);
        LineUp();                                                 // somebody may not have come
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

    /// Whoever has no place takes the first that is free.
    void CacheCurrentPartyByPosition(IReadOnlyList<ICharacter> party)
    {
        foreach (var hero in party.Take(currentPartyByPosition.Length))
        {
            if (hero.Position < 0 || hero.Position >= currentPartyByPosition.Length || currentPartyByPosition[hero.Position] is not null)
                hero.Position = Array.IndexOf(currentPartyByPosition, null);
            currentPartyByPosition[hero.Position] = hero;
        }
    }

    /// Those who find no place in the party stay with the army.
    void Welcome(ICharacter newcomer, bool isQuiet)
    {
        if (newcomer.IsDragon || Array.IndexOf(currentPartyByPosition, null) is not (>= 0 and var slot)) return;
        newcomer.Position = slot;
        currentPartyByPosition[slot] = newcomer;
        PartyChanged?.Invoke();
        visuals.InstantiatePartyCharacter(newcomer, visuals.GetHeroController(Before(slot, currentPartyByPosition)), shouldLookRight: true, default).Forget();
    }

    /// An altar can be reached from the road, too. Whoever is offered there makes room for the next newcomer.
    void Leave(ICharacter hero)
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
        if (isPartyRefreshInProgress) return;                     // it looks again when everybody is drawn
        isPartyRefreshInProgress = true;
        try
        {
            while (isPartyOutdated)
            {
                await frameScheduler.Next();                              // the screen saves the party meanwhile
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
        if (chosen.Count == 0) return;                            // others were chosen, for a fight elsewhere
        foreach (var hero in chosen.Where(hero => hero.Position >= 0 && hero.Position < party.Length)) party[hero.Position] = hero;
        List<int> changed = [.. Enumerable.Range(0, party.Length).Where(slot => party[slot] != currentPartyByPosition[slot])];
        foreach (var slot in changed)
            if (currentPartyByPosition[slot] is { } drawn) visuals.RemoveCharacter(drawn);
        party.CopyTo(currentPartyByPosition, 0);
        PartyChanged?.Invoke();
        foreach (var slot in changed)
            if (party[slot] is { } hero)
                await visuals.InstantiatePartyCharacter(hero, visuals.GetHeroController(Before(slot, party)), shouldLookRight: true, default);
        LineUp();                                                 // somebody may have joined meanwhile
    }

    /// Everybody behind the one before him.
    void LineUp()
    {
        for (var slot = 0; slot < currentPartyByPosition.Length; slot++)
            if (currentPartyByPosition[slot] is { } hero) visuals.SetCharacterFollowTarget(hero, Before(slot, currentPartyByPosition));
    }

    static ICharacter? Before(int slot, ICharacter?[] party) => party.Take(slot).LastOrDefault(hero => hero is not null);
}
