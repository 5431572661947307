/*
 * Raises a hero's rank once enough heroes or souls of the required rank are selected, or a single
 * Mega soul. RankConfig of the selected hero sets the number and rank required, and
 * SacrificesCount is measured against it, both to stop further selection and to accept the
 * offering. Soul cells ask IsSacrificeAllowed before they take more, and refresh the altar when
 * their number changes. The upgrade runs in PerformMainActionWithCharacter, and
 * ReportUpgradeComplete then compares the hero before and after.
 */
using Game.Characters;
using Game.Characters.Growth;
using Game.Heroes.Lists;
using Game.Missions;
using Game.PartySelection;
using Game.Rewards;
using Infrastructure.Localization;
using static Game.Wording.GameConsts.Characters;

namespace Game.Altars;

/// The altar at which a hero of maximum level gains a rank for a number of heroes or souls of that rank. A Mega soul raises him to the highest rank.
public sealed class RankUpAltarViewModel(AltarDependencies services) : BaseAltarViewModel(services)
{
    public override AltarType Type => AltarType.RankUp;
    public int SacrificesRequired => RankConfig?.SacrificesForNextLevel ?? 0;
    public int SacrificeRankRequired => RankConfig?.SacrificeRank ?? 0;
    /// <summary>
    /// One Mega soul counts as the whole offering: if 3 are required, it shows 3 of 3 and nothing
    /// more can be added.
    /// </summary>
    public override int SacrificesCount => Items.IsMegaUsed ? SacrificesRequired : base.SacrificesCount;
    /// <summary>
    /// Without a selected hero both numbers are 0, so nothing can be added.
    /// </summary>
    public override bool IsSacrificeAllowed => SacrificesCount < SacrificesRequired;
    public override string SacrificeNotAllowedMessage => "Altars.SelectionFull".Translate();

    protected override string ActionKey => "Altars.RankUpAction";
    protected override string AnalyticsGameSource => "RankUp";

    protected override string OfferingText
        => $"{(AreOnlyLockedLeft ? "Altars.ChooseLocked" : "Altars.ChooseOfferings").Translate()}  –  "
        + $"{"Altars.SelectedOutOfCount".Translate(("selectedCount", SacrificesCount), ("requiredCount", SacrificesRequired))}";

    /// True if too few heroes can be sacrificed, but others of the required rank are protected by a lock. Duplicates of rare heroes are locked automatically,
    /// so the player may not know that he has them.
    bool AreOnlyLockedLeft => IsSacrificeAllowed && TargetCharacter is { } target && !Player.HasEnoughResourcesToRankUp(target)
        && Player.AllCharacters.Any(hero => hero != target && hero.Rank == SacrificeRankRequired
            && hero is { Data.isSacrificeLocked: true, IsTemporarilyUnlocked: false });

    CharacterPerRankConfig? RankConfig => TargetCharacter is { } target ? CharacterProgressionConfig.GetRankConfig(target.Rank, target.IsDragon) : null;

    public override bool IsReadyFor(ICharacter character) => !character.HasMoreLevels && Player.HasEnoughResourcesToRankUp(character);

    protected override bool ShouldIncludeCharacterForTarget(ICharacter character) => character.Rank < MAX_RANK;
    protected override bool ShouldIncludeCharacterForSacrifice(ICharacter character, ICharacter target) => character.Rank == SacrificeRankRequired;
    protected override bool IsOfferingComplete(ICharacter target) => SacrificesCount >= SacrificesRequired;

    /// <summary>
    /// The second arm is reached only by heroes who still have levels to gain, since the first
    /// takes those at their limit. At the highest rank, missing levels are named before ascending.
    /// </summary>
    protected override UpgradeUnavailableMessage? BlockReasonOf(ICharacter target) => target switch
    {
        { Rank: < MAX_RANK, HasMoreLevels: false } => null,
        { Rank: < MAX_RANK } => new("Altars.NeedLevelToRankUp".Translate(("displayLevelCap", target.DisplayMaxLevel)), AltarType.LevelUp),
        { HasMoreLevels: true } => new("Altars.DeadEndMaxRankCanLevel".Translate(), AltarType.LevelUp),
        { CanAscend: true } => new("Altars.DeadEndMaxRankCanAscend".Translate(), AltarType.Ascend),
        _ => new("Altars.DeadEndMaxRank".Translate()),
    };

    /// <summary>
    /// The cast turns a rank into its soul: a hero of rank 3 gives 2, which is Rank3. At the
    /// highest rank no souls are offered.
    /// </summary>
    protected override IEnumerable<AltarItemCellViewModel> CreateItems(ICharacter target)
        => target.Rank < MAX_RANK ? [Souls(target, HeroSoulType.Mega), Souls(target, (HeroSoulType)(target.Rank - 1))] : [];

    /// <summary>
    /// A Mega soul has its own price, which is charged even while a free rank-up is waiting.
    /// </summary>
    protected override int GoldCostOf(ICharacter target)
        => Items.IsMegaUsed ? Economy.goldCostForMegaHeroSoulUse : Services.FreeRankUp.ShouldGiveFreeRankup ? 0 : target.GoldCostToRankup();

    protected override SacrificeCompletePopupViewModel PerformMainActionWithCharacter(ICharacter before, ICharacter target)
    {
        // From here on GoldCostOf no longer returns 0 for a free rank-up, so the cost must be
        // worked out before this call. A rank-up with a Mega soul uses up the free one too.
        Services.FreeRankUp.OnGivenFreeRankup();
        target.RankUpCharacter();
        // The first rank is already gained above. With a Mega soul, each further round fills the
        // levels of the present rank and then raises it, so a hero three ranks below the highest
        // goes round twice. He gets no experience after the last rank.
        while (Items.IsMegaUsed && target.Rank < MAX_RANK)
        {
            target.GainExperience(target.GetExperienceNeededForMaxLevel(), ExperienceHolder.ExperienceSource.Sacrifice);
            target.RankUpCharacter();
        }
        return new(Type, before, target);
    }

    protected override void ReportUpgradeComplete(SacrificeCompletePopupViewModel result, int goldCost)
    {
        // A Mega soul can raise several ranks at once, so the reports below work from the
        // difference between the old and the new rank.
        var (first, hero) = (result.CharacterBefore.Rank, result.CharacterAfter);
        Services.LiveEvents.NotifyRankUpOrLevelUpActions(isLevelUp: false, first, hero.Rank, hero.Rank, Items.IsMegaUsed ? "RankUpAltarMega" : "RankUpAltar");
        Count(MissionType.CountRankUpHeroes, hero.Rank - first);
        if (PartyQuery.CountCopies(SacrificedCharacters, hero.BaseId) is > 0 and var duplicates)
            Count(MissionType.CountRankUpHeroesBySacrificingDuplicates, duplicates);
        // Missions hear of each rank passed: from rank 2 to 5, this reports 3, 4 and 5.
        for (var rank = first + 1; rank <= hero.Rank; rank++) Services.Missions.PlayerHeroRankUp(rank);
        Services.Analytics.ReportCharacterRankup(hero, SacrificedCharacters, Items.PlainUsed, Items.IsMegaUsed);
    }

    AllHeroesSoulCellViewModel Souls(ICharacter target, HeroSoulType kind)
    {
        // The limit is passed as a function, so that the cell sees the selection as it is at the
        // moment of asking.
        var souls = new AllHeroesSoulCellViewModel(target, Player, kind, () => IsSacrificeAllowed);
        souls.OnItemsUsedChanged += (_, _) => InvokeRefreshEvents();
        return souls;
    }
}
