using Game.Battles.Map;
using Game.Characters;
using Game.Rewards;

namespace Game.News;

/// The content of the news dialog. Texts are localized when they are read.
public interface INewsAnnouncementDialogViewModel
{
    BattleScenery TopScenery { get; }
    string? IconImageSprite { get; }

    /// A smaller icon on the corner of the news dialog's main icon. Null if there is none.
    string? CornerIconSprite => null;

    /// The name of the drawing of a new character that is announced in the news dialog. It is shown next to the dialog's main icon. Null if there is none.
    string? Newcomer => null;
    string TitleText { get; }
    string DescriptionText { get; }

    /// The start and end of what the news announces, as timestamps.
    (long Start, long End) Schedule { get; }

    /// Opens what the news is about. If null, the button only closes the dialog.
    Action? OnCtaButtonClicked { get; }

    /// The rewards for the ranks of the announced event's leaderboard. Null if the news isn't about an event with a leaderboard.
    IReadOnlyList<PlayerReward>? RankRewards => null;
    string? RankRewardsTitleText => null;
    bool ShouldShowRankRewardsIcon => true;
    IReadOnlyList<PlayerReward>? PersonalRewards => null;

    /// The characters that the news is about, with an optional title. A click opens their details.
    (string Title, IReadOnlyList<ICharacter> Characters) CharactersSection => ("", []);

    void ViewEnabled() { }
}

public interface INewsAnnouncementDialogUIController
{
    /// Opens the news dialog. Does nothing while it is already opening.
    Task ShowWithViewModel(INewsAnnouncementDialogViewModel viewModel);

    /// Closes the news dialog, or frees its memory if it isn't open.
    void Close();
}
