using Game.Battles.Map;
using Game.Characters;
using Game.Rewards;

namespace Game.News;

/// What the one dialog for news shows. Texts are translated when they are read.
public interface INewsAnnouncementDialogViewModel
{
    BattleScenery TopScenery { get; }
    string? IconImageSprite { get; }

    /// A smaller icon on its corner.
    string? CornerIconSprite => null;

    /// The name of the figure that stands beside the icon when somebody new is announced.
    string? Newcomer => null;
    string TitleText { get; }
    string DescriptionText { get; }

    /// The timestamps of its beginning and its end.
    (long Start, long End) Schedule { get; }

    /// Leads to what the news is about. Without it the button only closes the dialog.
    Action? OnCtaButtonClicked { get; }

    /// Null where there is no ranking.
    IReadOnlyList<PlayerReward>? RankRewards => null;
    string? RankRewardsTitleText => null;
    bool ShouldShowRankRewardsIcon => true;
    IReadOnlyList<PlayerReward>? PersonalRewards => null;

    /// Whom it is about, perhaps under a title. A tap opens their cards.
    (string Title, IReadOnlyList<ICharacter> Characters) CharactersSection => ("", []);

    void ViewEnabled() { }
}

public interface INewsAnnouncementDialogUIController
{
    /// Does nothing while the dialog is opening for other news.
    Task ShowWithViewModel(INewsAnnouncementDialogViewModel viewModel);

    /// Closes it, or frees its memory where nobody uses it.
    void Close();
}
