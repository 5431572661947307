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

/// An event as the player sees it: its recipes, the heroes whom he has placed in them, and the fusion itself.
public sealed class FusionScreenViewModel(
    IFusionManager heroFusions, IDragonFusionManager dragonFusions, ILocalPlayerProvider players, ICharacterFactory characters, ISaveGameService saves,
    IPlayerSideQuestManager missions, IAnalyticsManager analytics, ITrainingGroundsLockHelper? training = null)
{
    const string GAME_SOURCE = "Fusion";

    readonly Dictionary<IFusionRequirementConfig, ICharacter> addedCharacters = new(ReferenceEqualityComparer.Instance);
    readonly TemporaryHeroUnlocks unlocked = new();

    /// Why a hero of the right kind can't be placed yet. The reasons are checked in this order.
    public enum Hindrance { None, LastHero, Arena, Structure, Training, Locked, NotGrown }

    /// Comes when the recipes have changed.
    public event Action? OnFullRefreshRequired;

    /// Comes when a hero has been placed or taken back.
    public event Action? OnStateRefreshRequired;

    /// Comes when there is nothing left to fuse.
    public event Action? OnCloseRequired;

    public FusionEventInstance CurrEvent { get; private set; } = new();
    public bool IsDragonFusion { get; private set; }
    public IReadOnlyList<FusionRecipe> Recipes { get; private set; } = [];
    public IBaseFusionEventConfig? CurrEventConfig
        => IsDragonFusion ? dragonFusions.GetFusionEventConfig(CurrEvent) : heroFusions.GetFusionEventConfig(CurrEvent);

    /// The event's dragon, if the player already has it.
    public ICharacter? MainCharacter { get; private set; }

    IPlayer Player => players.LocalPlayer ?? throw new InvalidOperationException("Nobody is there to fuse heroes.");
    CharacterBaseData Prize => CurrEventConfig?.PrimaryCharacterBaseData ?? throw new InvalidOperationException($"Fusion {CurrEvent.eventId} brings nobody.");
    static FusionEconomy Economy => DataLoader.GameEconomyData.FusionEconomy;

    public void Init(FusionEventInstance running, bool isDragonFusion)
    {
        (CurrEvent, IsDragonFusion) = (running, isDragonFusion);
        running.wasVisited = true;
        MainCharacter = CurrEventConfig is not { PrimaryCharacterId: var id } ? null
            : isDragonFusion && Player.CharactersLookupService.CharactersByBaseId.Get(id) is { } own ? own
            : characters.CreateWithBaseInitials(id, player: null);
        ReadRecipes();
    }

    public ICharacter? AddedTo(IFusionRequirementConfig requirement) => addedCharacters.GetValueOrDefault(requirement);
    public bool IsAdded(ICharacter hero) => addedCharacters.ContainsValue(hero);
    public bool IsComplete(FusionRecipe recipe) => recipe.State == FusionRecipe.Progress.Open && recipe.Config.Requirements.All(addedCharacters.ContainsKey);

    /// True if the player first has to unlock the hero, or end his training.
    public bool IsBusyOrLocked(ICharacter hero) => hero.IsSacrificeLocked() || training?.IsLocked(hero) == true;

    public ICharacter ResultOf(FusionRecipe recipe) => characters.CreateWithBaseInitials(recipe.Config.GetRewardCharacterId(CurrEventConfig!), player: null);

    /// The hero whom the requirement names. Null if it doesn't need a certain one.
    public ICharacter? AskedFor(IFusionRequirementConfig requirement) => heroFusions.CreateRequirementCharacter(requirement);

    /// The tapped hero with the required rank, which every hero can reach.
    public ICharacter? GrownFor(IFusionRequirementConfig requirement, ICharacter hero)
        => heroFusions.CreateRequirementCharacter(new FusionRequirementConfig(hero.BaseId, requirement.Rank));

    public int DisplayLevelFor(IFusionRequirementConfig requirement) => heroFusions.GetRequiredDisplayLevelForRank(requirement.Rank);

    public int GoldCostOf(FusionRecipe recipe)
    {
        var reward = recipe.Config.GetReward(CurrEventConfig!);
        var rarity = reward.AsCharacterBaseData?.Rarity ?? ObjectRarity.Legendary;
        return IsDragonFusion ? Economy.goldCostPerShardPerRarity[rarity] * reward.amount : Economy.goldCostPerRarity[rarity];
    }

    public bool HasEnoughGoldFor(FusionRecipe recipe) => Player.gold >= GoldCostOf(recipe);

    /// Whether the hero fits the requirement, at whatever rank and level he is.
    public bool IsOfRequiredKind(IFusionRequirementConfig requirement, ICharacter hero) => requirement.Type switch
    {
        IFusionRequirementConfig.RequirementType.SpecificHero => hero.BaseId == requirement.CharacterId,
        IFusionRequirementConfig.RequirementType.FactionAndRarity =>
            hero.Rarity == requirement.Rarity
                && (DragonFusionUtils.ShouldUseClassRestriction(Prize) ? hero.BaseData.classId == Prize.classId : hero.Faction == Prize.faction),
        _ => throw new ArgumentOutOfRangeException(nameof(requirement), requirement.Type, null),
    };

    public bool DoesPlayerHaveAnyFor(IFusionRequirementConfig requirement) => Player.AllCharacters.Any(hero => IsOfRequiredKind(requirement, hero));

    /// True if the player has the hero whom the requirement names, and hasn't placed him yet.
    public bool ShouldShowNotification(IFusionRequirementConfig requirement) =>
        requirement.CharacterId != 0 && !addedCharacters.ContainsKey(requirement)
            && Player.CharactersLookupService.CharactersByBaseId.ContainsKey(requirement.CharacterId);

    /// Takes a placed hero back, or else places him here instead of another one. If something prevents that, nothing changes.
    public Hindrance OnCharacterPressed(IFusionRequirementConfig requirement, ICharacter hero)
    {
        if (addedCharacters.FirstOrDefault(slot => slot.Value == hero).Key is { } taken) addedCharacters.Remove(taken);
        else if (HindranceOf(requirement, hero) is not Hindrance.None and var hindrance) return hindrance;
        else addedCharacters[requirement] = hero;
        OnStateRefreshRequired?.Invoke();
        return Hindrance.None;
    }

    /// Until the player leaves: he may first have to grow, or stand in the next recipe.
    public void Unlock(ICharacter hero) => unlocked.Unlock(hero);

    public void Leave()
    {
        addedCharacters.Clear();
        unlocked.RelockAllExcept([]);
    }

    /// Removes heroes who have left since they were placed, or who are busy now.
    public void SendAwayMissing()
    {
        foreach (var (requirement, hero) in addedCharacters)
            if (IsBusyOrLocked(hero) || !Player.AllCharacters.Contains(hero)) addedCharacters.Remove(requirement);
    }

    /// Takes gold and heroes in one transaction, but keeps their artifacts. Null if something is missing: then nothing has changed.
    public SummonOutcome? PerformFusion(FusionRecipe recipe)
    {
        if (!IsComplete(recipe) || !HasEnoughGoldFor(recipe) || CurrEventConfig is not { } config) return null;
        SendAwayMissing();
        ICharacter[] consumed = [.. recipe.Config.Requirements.Select(AddedTo).OfType<ICharacter>()];
        if (consumed.Length < recipe.Config.Requirements.Count || consumed.Length >= Player.AllCharacters.Count)
        {
            foreach (var requirement in recipe.Config.Requirements) addedCharacters.Remove(requirement);
            OnStateRefreshRequired?.Invoke();
            return null;
        }

        var (result, reward) = (ResultOf(recipe), recipe.Config.GetReward(config));
        SummonedReward given;
        using (saves.BeginTransaction())
        {
            if (!Player.SpendGold(GoldCostOf(recipe), GAME_SOURCE)) return null;
            foreach (var hero in consumed) Player.RemoveCharacterFromPlayer(hero, force: true, shouldMarkAsSacrificed: true);
            ReportSacrifices(result, consumed);

            given = Give(reward, result, $"{config.PrimaryCharacterId}");
            if (recipe.IsPrimary) CurrEvent.timesCompleted++;
            else CurrEvent.timesSubFusionsCompleted++;
            Player.data.FusedAmountPerCharacterId[result.BaseId] = Player.data.FusedAmountPerCharacterId.GetValueOrDefault(result.BaseId) + 1;
            analytics.ReportCharacterFusion(Prize, result);
            missions.NotifyQueryMissions();
        }
        ReadRecipes();
        if (recipe.IsPrimary && !config.IsUnlimited) OnCloseRequired?.Invoke();
        return new([given]);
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

    /// Reads the recipes of the event anew, and removes all placed heroes.
    void ReadRecipes()
    {
        addedCharacters.Clear();
        Recipes = IsDragonFusion ? [.. Ladder()] : heroFusions.GetFusionEventConfig(CurrEvent) is not { } config ? []
            : [new(config.Primary) { IsPrimary = true },
                .. config.Secondary.Take(config.Primary.Requirements.Count).Select(recipe => new FusionRecipe(recipe))];
        OnFullRefreshRequired?.Invoke();
    }

    /// The steps to a dragon. The last one is the event's main recipe.
    IEnumerable<FusionRecipe> Ladder()
    {
        var steps = dragonFusions.GetFusionEventTemplate(CurrEvent)?.Fusions ?? [];
        var done = CurrEvent.timesSubFusionsCompleted + CurrEvent.timesCompleted;
        return steps.Select((step, place) => new FusionRecipe(step)
        {
            State = place < done ? FusionRecipe.Progress.Completed : place == done ? FusionRecipe.Progress.Open : FusionRecipe.Progress.Locked,
            IsPrimary = place == steps.Count - 1,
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
