using Game.Characters;
using Game.Characters.Growth;
using Game.Heroes.Lists;
using Game.Missions;
using Game.Rewards.Items;
using Game.StaticData.Economy;
using Infrastructure.Localization;

namespace Game.Altars;

/// The altar at which dragons gain experience from food of their colour and from heroes of their class.
public sealed class DragonLevelUpAltarViewModel(AltarDependencies services) : ExperienceAltarViewModel(services)
{
    bool isFilling;

    public DragonFoodColor DragonFoodColor => TargetCharacter?.ClassId.ToDragonFoodColor() ?? DragonFoodColor.Red;
    public DragonFoodSize SizeToDisplayInTopPanel => TargetCharacter is { } dragon ? Player.LargestFoodFor(dragon) : DragonFoodSize.Tiny;
    public bool ShouldShowAutoButton => TargetCharacter is { HasMoreLevels: true } && Items.Count > 0;
    public int AutoMinLevel => TargetCharacter?.Level ?? 0;
    public int AutoMaxLevel => TargetCharacter?.GetPossibleLevelAfterAddedXp(Player.XpInFoodFor(TargetCharacter)).level ?? 0;

    protected override string AnalyticsGameSource => "DragonLevelUp";
    protected override int CalculateXpFromItems() => Foods.Sum(food => food.TotalXpGained);

    static GameEconomyDragonLevelUpAltarData Rates => Economy.dragonLevelUpAltarData;

    /// The items with dragon food that can be used at this altar, smallest first.
    IEnumerable<AllHeroesDragonFoodCellViewModel> Foods => Items.Cast<AllHeroesDragonFoodCellViewModel>();

    /// Selects enough food for the dragon to reach this level, or a higher one if no piece is small enough. Returns the level that it reaches.
    public int AutoFill(int level)
    {
        if (TargetCharacter is not { } dragon) return 0;
        var (before, highest) = (TargetAdjustedLevel, AutoMaxLevel);
        isFilling = true;
        Fill(dragon, level);
        while (level > before && level < highest && TargetAdjustedLevel <= before) Fill(dragon, ++level);
        isFilling = false;
        InvokeRefreshEvents();
        return TargetAdjustedLevel;
    }

    public override bool IsReadyFor(ICharacter character) => Services.Dragons.CanLevelUpDragon(character);

    public override string? GetSpecificOverlayText(ICharacter character) => character.HasMoreLevels ? null
        : (character.Level >= CharacterGrowthTables.HIGHEST_DRAGON_LEVEL ? "Altars.MaxLevelNewLine" : "Altars.LevelLimitNewLine").Translate();

    protected override bool ShouldIncludeCharacterForSacrifice(ICharacter character, ICharacter target) => character.ClassId == target.ClassId;
    protected override int GetXpFromSacrifice(ICharacter hero) => Rates.xpGainForSacrificedRank[hero.Rank - 1];

    protected override UpgradeUnavailableMessage? BlockReasonOf(ICharacter target) => target switch
    {
        { HasMoreLevels: true } => null,
        { Level: >= CharacterGrowthTables.HIGHEST_DRAGON_LEVEL } => new("Altars.Dragons.DeadEndMaxLevel".Translate()),
        _ when target.Level < CharacterProgressionConfig.GetRankConfig(target.Rank, isDragon: true).MaxLevel =>
            new("Altars.Dragons.DeadEndPlayerLevel".Translate()),
        _ => new("Altars.Dragons.DeadEndLevelLimit".Translate()),
    };

    protected override IEnumerable<AltarItemCellViewModel> CreateItems(ICharacter target) => Enum.GetValues<DragonFoodSize>().Select(size =>
    {
        var food = new AllHeroesDragonFoodCellViewModel(Player, DragonFoodColor, size, () => IsSacrificeAllowed);
        food.OnXpGainedChanged += InvokeRefreshEvents;
        return food;
    });

    protected override int GoldCostOf(ICharacter target) => SacrificedCharacters.Sum(hero => Rates.goldCostForSacrificedRank[hero.Rank - 1])
        + Foods.Sum(food => food.ItemsUsed * Rates.goldCostPerDragonFoodSize[food.FoodSize]);

    protected override void ReportUpgradeComplete(SacrificeCompletePopupViewModel result, int goldCost)
    {
        if (result.LevelsGained is not (> 0 and var levels)) return;
        Count(MissionType.CountLevelUpDragons, levels);
        Services.Analytics.ReportDragonLevelUp(result.CharacterAfter, levels, goldCost, SacrificedCharacters, Items.PlainUsed);
    }

    protected override void InvokeRefreshEvents()
    {
        if (!isFilling) base.InvokeRefreshEvents();
    }

    /// Selects as much dragon food as the dragon needs to reach this level, large pieces first, without reaching the next one. At the dragon's highest level,
    /// a small piece may give more experience than needed if the sum can't be reached exactly.
    void Fill(ICharacter dragon, int level)
    {
        ClearOffering();
        level = Math.Min(level, dragon.MaxLevel);
        if (level <= dragon.Level) return;
        var (neededXp, isLimit) = (XpToReach(level), level == dragon.MaxLevel);
        var most = isLimit ? neededXp : XpToReach(level + 1) - 1;
        foreach (var food in Foods.Reverse()) Add(food, most);
        foreach (var food in Foods) Add(food, isLimit ? int.MaxValue : most);

        void Add(AllHeroesDragonFoodCellViewModel food, int atMost)
        {
            var (planned, each) = (CalculateXpFromItems(), food.XpValuePerItem);
            if (planned < neededXp) food.SetItemsUsed(food.ItemsUsed + Math.Min((neededXp - planned + each - 1) / each, (atMost - planned) / each));
        }

        int XpToReach(int goal) => dragon.ExperienceNeededForNextLevel
            + Enumerable.Range(dragon.Level + 1, goal - dragon.Level - 1)
                .Sum(passed => CharacterProgressionConfig.GetLevelConfig(passed, isDragon: true).XpForNextLevel);
    }
}
