using Game.Characters;
using Game.Guides;
using Game.Players;
using Game.Rewards;
using Infrastructure.Formatting;
using Infrastructure.Signals;

namespace Game.Heroes.Card;

/// The hero card: the current hero, the list of heroes between which the player can switch, and the parts that are shown.
public sealed class HeroCardViewModel
{
    readonly Factory factory;
    readonly List<ICharacter> allCharacters;
    TabTypes? chosenTab;

    HeroCardViewModel(Factory factory, ICharacter character, IEnumerable<ICharacter> listed)
        => (this.factory, Character, allCharacters) = (factory, character, [.. listed]);

    public sealed record Factory(ILocalPlayerProvider Players, ICharacterFactory Characters, IPlayerAssignmentManager Assignments, IPlayerShardsManager Shards,
        ICharacterGuidesDataProvider Guides, IProjectContextSignalBus Signals)
    {
        internal IPlayer? Player => Players.LocalPlayer;

        public HeroCardViewModel Create(ICharacter character, IReadOnlyList<ICharacter>? allCharacters,
            CardViewMode cardViewMode, IHeroCardInitialState? initialState = null)
            => new(this, character, allCharacters ?? []) { ViewMode = cardViewMode, InitialState = initialState };

        public HeroCardViewModel CreateForReward(PlayerReward reward)
            => reward.rewardType == RewardType.hero && Characters.CreateCharacterFromReward(reward.GetCopy(), player: null) is { } hero
                ? Create(hero, null, CardViewMode.ViewOnly)
                : throw new ArgumentException($"Reward is not a hero. reward: {reward}", nameof(reward));

        public HeroCardViewModel CreateForMaxedOutHeroPreview(int baseId)
            => Create(Characters.CreateCharacterForPreview(baseId, isDragon: false), null, CardViewMode.Tavern);
    }

    public event Action? OnRefreshRequested;

    /// Called when the player clicks the button for summoning a hero from shards.
    public Action<ICharacter>? OnPerformActionRequested { get; set; }

    public ICharacter Character { get; private set; }
    public CardViewMode ViewMode { get; private init; }
    public IHeroCardInitialState? InitialState { get; set; }

    public bool IsViewOnly => !ViewMode.Shows(HeroCardOptions.Editing);
    public bool IsEnemy => factory.Player?.GetCharacterBySerialId(Character.SerialId) is null;
    public bool IsCharacterStillAvailable => IsViewOnly || IsOwned(Character);
    public bool HasPreviousCharacter => Place > 0;
    public bool HasNextCharacter => Place < allCharacters.Count - 1;

    public GuideDataObject? GuideData => factory.Guides.GetForCharacterBaseId(Character.BaseId, shouldHandleInflatedCharacter: true);

    /// The selected tab in the hero's details. If the player's choice isn't available for this hero, the tab with his artifacts, or otherwise the one with
    /// his abilities.
    public TabTypes CurrentTab => chosenTab is { } tab && ShouldShowTab(tab)
        ? tab : ShouldShowTab(TabTypes.Artifacts) ? TabTypes.Artifacts : TabTypes.Abilities;

    public bool ShouldShowTalents => ViewMode.Shows(HeroCardOptions.Talents) && ShouldShowTab(TabTypes.Artifacts);
    public bool ShouldShowArtifactRecommendations => !IsViewOnly && Character.Type != CharacterTypes.CharacterTypeBoss;
    public bool ShouldShowShardSummonButton => factory.Shards.HasEnoughShardsToPurchase(Character.BaseId);
    public string ShardSummonButtonText => Character.BaseData.ShardsCost.ToGameString();

    /// The button for upgrading the hero. Null if it is hidden.
    public HeroCardUpgradeButtonConfig? UpgradeButtonConfig => Editor is { } player ? HeroCardUpgradeButtonConfig.Upgrade(player, Character) : null;
    public HeroCardUpgradeButtonConfig? AscendButtonConfig => Editor is { } player ? HeroCardUpgradeButtonConfig.Ascend(player, Character) : null;
    public HeroCardUpgradeButtonConfig? AbilitiesUpgradeButtonConfig => Editor is { } player ? HeroCardUpgradeButtonConfig.Abilities(player, Character) : null;

    IPlayer? Editor => IsViewOnly ? null : factory.Player;

    /// The position of the displayed hero in the list through which the player can page. -1 if the hero isn't in it: the next one is then the first of the
    /// list.
    int Place => allCharacters.IndexOf(Character);

    public bool ShouldShowTab(TabTypes tab) => tab switch
    {
        TabTypes.BossGuide => GuideData is not null,
        TabTypes.Abilities or TabTypes.AllStats => true,
        _ => ViewMode.Shows(HeroCardOptions.Artifacts) || Character.HasArtifacts,
    };

    public void OnTabSelected(TabTypes type) => chosenTab = type;
    public void OnPreviousCharacterClicked() => TurnTo(Place - 1);
    public void OnNextCharacterClicked() => TurnTo(Place + 1);
    public void OnShardSummonClicked() => OnPerformActionRequested?.Invoke(Character);

    /// Removes heroes that the player no longer has from those between which he can switch on the hero card. They may have been sacrificed at an altar.
    public void UpdateCharacterParty()
    {
        if (!IsViewOnly) allCharacters.RemoveAll(character => !IsOwned(character));
    }

    public void ResetState()
    {
        Leave();
        factory.Signals.TryFire(new CharacterCardClosedSignal());
    }

    bool IsOwned(ICharacter character) => factory.Player?.AllCharacters.Contains(character) == true;

    /// Schedules an upload of the arena's defence team if the hero belongs to it, since he may have been upgraded. Called when the player leaves the hero's
    /// card or switches to another hero.
    void Leave() => factory.Assignments.UpdateAssignmentStatusIfNeeded(Character.Status, shouldUpdateImmediately: false);

    void TurnTo(int index)
    {
        if (index < 0 || index >= allCharacters.Count) return;
        Leave();
        Character = allCharacters[index];
        OnRefreshRequested?.Invoke();
    }
}
