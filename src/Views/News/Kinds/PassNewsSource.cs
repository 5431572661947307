/*
 * Announces the passes whose managers ask for it, in the order of the PassType values, and
 * describes each from its manager and its configuration. Taking the news records nothing: the
 * cycle is marked as announced only when ViewEnabled is called on the dialog's model.
 */
using Game.Battles.Map;
using Game.Passes;
using Game.QuickGo;
using Game.Wording;

namespace Game.News.Kinds;

sealed class PassNewsSource(IPassManagerProvider passes, PassConfigurationsHolder configurations, DestinationNavigator navigator) : INewsSource
{
    public NewsKind Kind => NewsKind.Pass;

    public IEnumerable<INewsAnnouncementDialogViewModel> TakeDue() =>
        from type in Enum.GetValues<PassType>().Where(type => passes.GetManager(type).ShouldShowAnnouncement)
        select new BattlePassNewsDialogViewModel(passes.GetManager(type), configurations.GetPassConfiguration(type), navigator);
}

public sealed class BattlePassNewsDialogViewModel(IBattlePassManager pass, PassPrimaryConfigObject config, DestinationNavigator navigator)
    : INewsAnnouncementDialogViewModel
{
    public BattleScenery TopScenery => config.AnnouncementBackground;
    public string IconImageSprite => config.PremiumPassIcon;
    public string TitleText => GameConsts.NewsAnnouncement.PassCycle.Title(config.PassType, pass.GetCycleNumber());
    public string DescriptionText => GameConsts.NewsAnnouncement.PassCycle.Description(config.PassType);
    public (long Start, long End) Schedule => pass.GetCycleStartEndTimes();
    public Action? OnCtaButtonClicked => navigator.Pass(config.PassType);

    /// <summary>
    /// Without this call the manager isn't told that the cycle was announced, so a dialog that was
    /// created but not enabled leaves the cycle unmarked.
    /// </summary>
    public void ViewEnabled() => pass.MarkCurrentCycleAsAnnounced();
}
