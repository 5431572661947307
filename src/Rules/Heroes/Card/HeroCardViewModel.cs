using Game.Characters;
using Game.Guides;
using Game.Players;
using Game.Rewards;
using Infrastructure.Formatting;
using Infrastructure.Signals;

namespace Game.Heroes.Card;

/// One opening of the card: whom it shows, among whom it turns, and what its mode allows.
public sealed class HeroCardViewModel
{
    readonly Factory from;
    readonly List<ICharacter> allCharacters;
    TabTypes? chosenTab;

    HeroCardViewModel(Factory from, ICharacter character, IEnumerable<ICharacter> listed)
        => (this.from, Character, allCharacters) = (from, character, [.. listed]);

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

    /// The summon button of a card of shards was pressed.
    public Action<ICharacter>? OnPerformActionRequested { get; set; }

    public ICharacter Character { get; private set; }
    public CardViewMode ViewMode { get; private init; }
    public IHeroCardInitialState? InitialState { get; set; }

    public bool IsViewOnly => !ViewMode.Shows(HeroCardSections.Editing);
    public bool IsEnemy => from.Player?.GetCharacterBySerialId(Character.SerialId) is null;
    public bool IsCharacterStillAvailable => IsViewOnly || IsOwned(Character);
    public bool HasPreviousCharacter => Place > 0;
    public bool HasNextCharacter => Place < allCharacters.Count - 1;

    public GuideDataObject? GuideData => from.Guides.GetForCharacterBaseId(Character.BaseId, shouldHandleInflatedCharacter: true);

    /// When the hero lacks the chosen tab, the card shows the artifacts, or else the abilities.
    public TabTypes CurrentTab => chosenTab is { } tab && ShouldShowTab(tab)
        ? tab : ShouldShowTab(TabTypes.Artifacts) ? TabTypes.Artifacts : TabTypes.Abilities;

    public bool ShouldShowTalents => ViewMode.Shows(HeroCardSections.Talents) && ShouldShowTab(TabTypes.Artifacts);
    public bool ShouldShowArtifactRecommendations => !IsViewOnly && Character.Type != CharacterTypes.CharacterTypeBoss;
    public bool ShouldShowShardSummonButton => from.Shards.HasEnoughShardsToPurchase(Character.BaseId);
    public string ShardSummonButtonText => Character.BaseData.ShardsCost.ToGameString();

    /// None where the button is hidden.
    public HeroCardUpgradeButtonConfig? UpgradeButtonConfig => Editor is { } player ? HeroCardUpgradeButtonConfig.Upgrade(player, Character) : null;
    public HeroCardUpgradeButtonConfig? AscendButtonConfig => Editor is { } player ? HeroCardUpgradeButtonConfig.Ascend(player, Character) : null;
    public HeroCardUpgradeButtonConfig? AbilitiesUpgradeButtonConfig => Editor is { } player ? HeroCardUpgradeButtonConfig.Abilities(player, Character) : null;

    IPlayer? Editor => IsViewOnly ? null : from.Player;

    /// -1 for a hero who isn't in the list, so that the card turns from him to the first of it.
    int Place => allCharacters.IndexOf(Character);

    public bool ShouldShowTab(TabTypes tab) => tab switch
    {
        TabTypes.BossGuide => GuideData is not null,
        TabTypes.Abilities or TabTypes.AllStats => true,
        _ => ViewMode.Shows(HeroCardSections.Artifacts) || Character.HasArtifacts,
    };

    public void OnTabSelected(TabTypes type) => chosenTab = type;
    public void OnPreviousCharacterClicked() => TurnTo(Place - 1);
    public void OnNextCharacterClicked() => TurnTo(Place + 1);
    public void OnShardSummonClicked() => OnPerformActionRequested?.Invoke(Character);

    /// Heroes of the list may have been offered at an altar meanwhile.
    public void UpdateCharacterParty()
    {
        if (!IsViewOnly) allCharacters.RemoveAll(character => !IsOwned(character));
    }

    public void ResetState()
    {
        Leave();
        from.Signals.TryFire(new CharacterCardClosedSignal());
    }

    bool IsOwned(ICharacter character) => from.Player?.AllCharacters.Contains(character) == true;

    /// When the hero defends the arena, others shall meet him as he is now.
    void Leave() => from.Assignments.UpdateAssignmentStatusIfNeeded(Character.Status, shouldUpdateImmediately: false);

    void TurnTo(int place)
    {
        if (place < 0 || place >= allCharacters.Count) return;
        Leave();
        Character = allCharacters[place];
        OnRefreshRequested?.Invoke();
    }
}
