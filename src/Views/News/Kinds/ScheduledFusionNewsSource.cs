/*
 * Announces scheduled fusions that have started, heroes first and then dragons, if dragons are
 * unlocked. Both kinds run through the same generic method, which asks the manager for candidates
 * and keeps those that can still be marked as seen. The dialog model takes its look from the
 * fusion's primary character and has a fallback for each value if that character's data is
 * missing.
 */
using Game.Battles.Map;
using Game.Campaign;
using Game.Characters;
using Game.Fusion;
using Game.StaticData.Icons;
using Game.Summons.List;
using Infrastructure.Localization;

namespace Game.News.Kinds;

sealed class ScheduledFusionNewsSource(
    IFusionManager fusions, IDragonFusionManager dragonFusions, IUnlockConditionsManager unlocks,
    PopupAnnouncementViewedManager viewedAnnouncements, NewsCharacterProvider newsCharacters, ISummonListUIController summons)
    : INewsSource
{
    public NewsKind Kind => NewsKind.Fusion;

    /// <summary>
    /// While dragons are locked their candidates aren't even queried, so none is marked as seen and
    /// they can still be announced after the unlock.
    /// </summary>
    public IEnumerable<INewsAnnouncementDialogViewModel> TakeDue() =>
        TakeDue(fusions, isDragonFusion: false).Concat(unlocks.IsUnlocked(UnlockItemType.Dragons) ? TakeDue(dragonFusions, isDragonFusion: true) : []);

    IEnumerable<INewsAnnouncementDialogViewModel> TakeDue<T>(IBaseFusionManager<T> manager, bool isDragonFusion) where T : class, IBaseFusionEventConfig
    {
        List<(FusionEventInstance Instance, T Config)> candidates = [];
        // The manager fills the list at once, but the query below runs only when enumerated, so
        // fusions are marked as seen one by one as the caller takes them.
        manager.GetActiveScheduledFusionAnnouncementCandidates(candidates);
        // The key joins kind, id and start time: hero fusion 7 starting at 1000 gives
        // "scheduled_fusion_hero_7_1000". The kind keeps equal ids of heroes and dragons apart,
        // and a new start time makes the same fusion news again.
        return from candidate in candidates
               let kind = isDragonFusion ? "dragon" : "hero"
               where viewedAnnouncements.TryMarkAsSeen($"scheduled_fusion_{kind}_{candidate.Config.Id}_{candidate.Config.Schedule.StartTime}")
               select new ScheduledFusionStartedNewsAnnouncementDialogViewModel(candidate.Config, isDragonFusion, newsCharacters, summons);
    }
}

public sealed class ScheduledFusionStartedNewsAnnouncementDialogViewModel(IBaseFusionEventConfig fusion,
    bool isDragonFusion, NewsCharacterProvider newsCharacters, ISummonListUIController summons)
    : INewsAnnouncementDialogViewModel
{
    /// <summary>
    /// Created once, so that repeated reads of CharactersSection return the same characters. The
    /// list is empty if the id is unknown.
    /// </summary>
    readonly IReadOnlyList<ICharacter> characters = newsCharacters.Preview([fusion.PrimaryCharacterId]);

    public BattleScenery TopScenery => fusion.PrimaryCharacterBaseData?.faction.ToBattleScenery() ?? BattleScenery.Inn;
    public string? IconImageSprite => fusion.PrimaryCharacterBaseData is { } hero ? CharacterClassAndTypeIcons.GetRegularClassIcon(hero.classId) : null;
    public string? CornerIconSprite => fusion.PrimaryCharacterBaseData is { } hero ? CharacterClassAndTypeIcons.GetRoleIcon(hero.Role) : null;
    public string? Newcomer => fusion.PrimaryCharacterBaseData?.CharClass;
    public string TitleText => "News.FusionStarted.Title".Translate(("characterName", fusion.PrimaryCharacterBaseData?.LocalizedName ?? ""));
    public string DescriptionText => fusion.DescriptionLocKey.Translate();
    public (long Start, long End) Schedule => (fusion.Schedule.StartTime, fusion.Schedule.EndTime);
    public (string Title, IReadOnlyList<ICharacter> Characters) CharactersSection => ("", characters);

    public Action OnCtaButtonClicked => () =>
    {
        // The id alone doesn't tell which list the fusion belongs to, so the flag chooses the
        // screen.
        if (isDragonFusion) summons.ShowDragonFusions(fusion.Id);
        else summons.ShowFusions(fusion.Id);
    };
}
