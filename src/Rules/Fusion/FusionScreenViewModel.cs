using Game.Altars;
using Game.Analytics;
using Game.Characters;
using Game.Characters.Definitions;
using Game.Missions;
using Game.Players;
using Game.Rewards;
using Game.Saves;
using Game.StaticData;
using Game.StaticData.Economy;
using Game.Summons;
using Game.Workshops.TrainingGrounds;

namespace Game.Fusion;

/// The screen of a fusion event: its recipes, the heroes that the player has placed in them, and the fusion itself.
public sealed class FusionScreenViewModel(
    IFusionManager heroFusions, IDragonFusionManager dragonFusions, ILocalPlayerProvider players, ICharacterFactory characters, ISaveGameService saves,
    IPlayerSideQuestManager missions, IAnalyticsManager analytics, ITrainingGroundsLockHelper? training = null)
{
    const string GAME_SOURCE = "Fusion";

    readonly Dictionary<IFusionRequirementConfig, ICharacter> addedCharacters = new(ReferenceEqualityComparer.Instance);
    readonly SuspendedSacrificeLocks suspendedLocks = new();

    /// The reason why a suitable hero can't be selected for a fusion. The reasons are checked in this order.
    public enum Hindrance { None, LastHero, Arena, Structure, Training, Locked, NotGrown }

    /// Raised when the fusion event's recipes have changed.
    public event Action? OnFullRefreshRequired;

    /// Raised when the player has placed a hero in a fusion recipe or removed one from it.
    public event Action? OnStateRefreshRequired;

    /// Raised when the event has no fusion recipe left, so that the fusion screen must close.
    public event Action? OnCloseRequired;

    public FusionEventInstance CurrEvent { get; private set; } = new();
    public bool IsDragonFusion { get; private set; }
    public IReadOnlyList<FusionRecipe> Recipes { get; private set; } = [];
    public IBaseFusionEventConfig? CurrEventConfig
        => IsDragonFusion ? dragonFusions.GetFusionEventConfig(CurrEvent) : heroFusions.GetFusionEventConfig(CurrEvent);

    /// The character that the player can get in this fusion event. For a dragon that he already has, his own one. Null if the event is unknown.
    public ICharacter? MainCharacter { get; private set; }

    IPlayer Player => players.Player;
    CharacterBaseData Prize => CurrEventConfig?.PrimaryCharacterBaseData ?? throw new InvalidOperationException($"Fusion {CurrEvent.eventId} brings nobody.");
    static FusionEconomy Economy => DataLoader.GameEconomyData.FusionEconomy;

    public void Init(FusionEventInstance activeEvent, bool isDragonFusion)
    {
        (CurrEvent, IsDragonFusion) = (activeEvent, isDragonFusion);
        activeEvent.wasVisited = true;
        MainCharacter = CurrEventConfig is not { PrimaryCharacterId: var id } ? null
            : isDragonFusion && Player.CharactersLookupService.CharactersByBaseId.Get(id) is { } own ? own
            : characters.CreateWithBaseInitials(id, player: null);
        ReadRecipes();
    }

    public ICharacter? GetAddedCharacter(IFusionRequirementConfig requirement) => addedCharacters.GetValueOrDefault(requirement);
    public bool IsAdded(ICharacter hero) => addedCharacters.ContainsValue(hero);
    public bool IsComplete(FusionRecipe recipe) => recipe.State == FusionRecipe.Progress.Open && recipe.Config.Requirements.All(addedCharacters.ContainsKey);

    /// True if the hero can't be used up by a fusion, because he is protected from sacrifices or in training.
    public bool IsBusyOrLocked(ICharacter hero) => hero.IsSacrificeLocked() || training?.IsLocked(hero) == true;

    public ICharacter ResultOf(FusionRecipe recipe) => characters.CreateWithBaseInitials(recipe.Config.GetRewardCharacterId(CurrEventConfig!), player: null);

    /// The hero that the requirement asks for. Null if it doesn't ask for a specific one.
    public ICharacter? GetRequiredCharacter(IFusionRequirementConfig requirement) => heroFusions.CreateRequirementCharacter(requirement);

    /// The selected hero as he would be with the required rank.
    public ICharacter? GetRankedUpHero(IFusionRequirementConfig requirement, ICharacter hero)
        => heroFusions.CreateRequirementCharacter(new FusionRequirementConfig(hero.BaseId, requirement.Rank));

    public int DisplayLevelFor(IFusionRequirementConfig requirement) => heroFusions.GetRequiredDisplayLevelForRank(requirement.Rank);

    public int GoldCostOf(FusionRecipe recipe)
    {
        var reward = recipe.Config.GetReward(CurrEventConfig!);
        var rarity = reward.AsCharacterBaseData?.Rarity ?? ObjectRarity.Legendary;
        return IsDragonFusion ? Economy.goldCostPerShardPerRarity[rarity] * reward.amount : Economy.goldCostPerRarity[rarity];
    }

    public bool HasEnoughGoldFor(FusionRecipe recipe) => Player.gold >= GoldCostOf(recipe);

    /// True if the hero matches the requirement, regardless of his rank and level.
    public bool IsOfRequiredKind(IFusionRequirementConfig requirement, ICharacter hero) => requirement.Type switch
    {
        IFusionRequirementConfig.RequirementType.SpecificHero => hero.BaseId == requirement.CharacterId,
        IFusionRequirementConfig.RequirementType.FactionAndRarity =>
            hero.Rarity == requirement.Rarity
                && (DragonFusionUtils.ShouldUseClassRestriction(Prize) ? hero.BaseData.classId == Prize.classId : hero.Faction == Prize.faction),
        _ => throw new ArgumentOutOfRangeException(nameof(requirement), requirement.Type, null),
    };

    public bool DoesPlayerHaveAnyFor(IFusionRequirementConfig requirement) => Player.AllCharacters.Any(hero => IsOfRequiredKind(requirement, hero));

    /// True if the player owns the specific hero that this requirement of a fusion asks for, but hasn't selected him for it yet.
    public bool ShouldShowNotification(IFusionRequirementConfig requirement) =>
        requirement.CharacterId != 0 && !addedCharacters.ContainsKey(requirement)
            && Player.CharactersLookupService.CharactersByBaseId.ContainsKey(requirement.CharacterId);

    /// Selects a hero to be given for this requirement of a fusion, or deselects him if he is already selected. Returns the reason if he can't be selected;
    /// nothing is changed then.
    public Hindrance OnCharacterPressed(IFusionRequirementConfig requirement, ICharacter hero)
    {
        if (addedCharacters.FirstOrDefault(slot => slot.Value == hero).Key is { } taken) addedCharacters.Remove(taken);
        else if (HindranceOf(requirement, hero) is not Hindrance.None and var hindrance) return hindrance;
        else addedCharacters[requirement] = hero;
        OnStateRefreshRequired?.Invoke();
        return Hindrance.None;
    }

    /// Removes the lock that protects a hero from being used up in a fusion, until the player leaves the screen. It isn't restored earlier, since the hero
    /// may need upgrades first or be used in another fusion.
    public void Unlock(ICharacter hero) => suspendedLocks.Unlock(hero);

    public void Leave()
    {
        addedCharacters.Clear();
        suspendedLocks.RelockAllExcept([]);
    }

    /// Removes heroes from the recipes of a fusion if the player no longer has them or if they are busy now.
    public void RemoveUnavailable()
    {
        foreach (var (requirement, hero) in addedCharacters)
            if (IsBusyOrLocked(hero) || !Player.AllCharacters.Contains(hero)) addedCharacters.Remove(requirement);
    }

    /// Performs the fusion. Takes the gold and the heroes in one transaction; their artifacts are kept. Null if a requirement isn't met, and nothing is
    /// changed then.
    public SummonOutcome? PerformFusion(FusionRecipe recipe)
    {
        if (!IsComplete(recipe) || !HasEnoughGoldFor(recipe) || CurrEventConfig is not { } config) return null;
        RemoveUnavailable();
        ICharacter[] consumed = [.. recipe.Config.Requirements.Select(GetAddedCharacter).OfType<ICharacter>()];
        if (consumed.Length < recipe.Config.Requirements.Count || consumed.Length >= Player.AllCharacters.Count)
        {
            foreach (var requirement in recipe.Config.Requirements) addedCharacters.Remove(requirement);
            OnStateRefreshRequired?.Invoke();
            return null;
        }

        var (result, reward) = (ResultOf(recipe), recipe.Config.GetReward(config));
        SummonedReward grantedReward;
        using (saves.BeginTransaction())
        {
            if (!Player.SpendGold(GoldCostOf(recipe), GAME_SOURCE)) return null;
            foreach (var hero in consumed) Player.RemoveCharacterFromPlayer(hero, force: true, shouldMarkAsSacrificed: true);
            ReportSacrifices(result, consumed);

            grantedReward = Give(reward, result, $"{config.PrimaryCharacterId}");
            if (recipe.IsPrimary) CurrEvent.timesCompleted++;
            else CurrEvent.timesSubFusionsCompleted++;
            Player.data.FusedAmountPerCharacterId[result.BaseId] = Player.data.FusedAmountPerCharacterId.GetValueOrDefault(result.BaseId) + 1;
            analytics.ReportCharacterFusion(Prize, result);
            missions.NotifyQueryMissions();
        }
        ReadRecipes();
        if (recipe.IsPrimary && !config.IsUnlimited) OnCloseRequired?.Invoke();
        return new([grantedReward]);
    }

    void ReportSacrifices(ICharacter result, IReadOnlyList<ICharacter> consumed)
    {
        foreach (var hero in consumed) analytics.ReportCharacterSacrifice(result, hero, GAME_SOURCE);
        missions.NotifyCountMission(new CountGenericMissionPayload(MissionType.CountSacrificeHeroes, consumed.Count));
    }

    SummonedReward Give(PlayerReward reward, ICharacter result, string eventCharacter)
    {
        var hadHero = reward.IsCharacterReward && Player.HasCharacterInArmy(reward.itemId);
        if (reward.IsCharacterReward)
        {
            analytics.ReportRecruit(result, GAME_SOURCE, eventCharacter);
            Player.AddCharacterToPlayer(result, forceToReserves: true);
        }
        else Player.CollectReward(reward, new(GAME_SOURCE, details: eventCharacter));
        return new(reward, IsNewHero: reward.IsCharacterReward && !hadHero, hadHero, Label: null);
    }

    /// Updates the recipes of the fusion event and removes all heroes that the player has placed in them.
    void ReadRecipes()
    {
        addedCharacters.Clear();
        Recipes = IsDragonFusion ? [.. CreateRecipes()] : heroFusions.GetFusionEventConfig(CurrEvent) is not { } config ? []
            : [new(config.Primary) { IsPrimary = true },
                .. config.Secondary.Take(config.Primary.Requirements.Count).Select(recipe => new FusionRecipe(recipe))];
        OnFullRefreshRequired?.Invoke();
    }

    /// The recipes for all fusions that lead to the event's dragon, in order. The last one is the main recipe, which completes the event.
    IEnumerable<FusionRecipe> CreateRecipes()
    {
        var steps = dragonFusions.GetFusionEventTemplate(CurrEvent)?.Fusions ?? [];
        var done = CurrEvent.timesSubFusionsCompleted + CurrEvent.timesCompleted;
        return steps.Select((step, index) => new FusionRecipe(step)
        {
            State = index < done ? FusionRecipe.Progress.Completed : index == done ? FusionRecipe.Progress.Open : FusionRecipe.Progress.Locked,
            IsPrimary = index == steps.Count - 1,
        });
    }

    Hindrance HindranceOf(IFusionRequirementConfig requirement, ICharacter hero)
        => addedCharacters.Count + 1 >= Player.AllCharacters.Count ? Hindrance.LastHero
            : hero.Status == CharacterWorldStatus.RuzOriArena ? Hindrance.Arena
            : !string.IsNullOrEmpty(hero.AssignedStructureId) ? Hindrance.Structure
            : training?.IsLocked(hero) == true ? Hindrance.Training
            : hero.IsSacrificeLocked() ? Hindrance.Locked
            : !DoesMeetRequirement(requirement, hero) ? Hindrance.NotGrown
            : Hindrance.None;

    bool DoesMeetRequirement(IFusionRequirementConfig requirement, ICharacter hero) => IsDragonFusion
        ? dragonFusions.DoesMeetRequirement(dragonFusions.GetFusionEventConfig(CurrEvent), requirement as DragonFusionRequirementTemplate, hero)
        : heroFusions.DoesMeetRequirement(requirement as FusionRequirementConfig, hero);
}
