/*
 * Fills the heading of the campaign map from one EpisodeData. EpisodeScreenHUDView calls Init
 * again on each refresh while an episode is shown, and nothing here updates itself in between.
 */
using Engine;
using Engine.Typography;
using Game.Campaign.Episodes;
using Game.Campaign.Maps;
using Infrastructure.Localization;

namespace Game.Campaign.Hud;

/// An episode's name and number, and the artifact set that drops there.
public sealed class EpisodeMapTitleView : Component
{
    public required ArchedLabel titleText { get; init; }
    public required Label episodeNumberingTitleText { get; init; }
    public required EpisodeArtifactSetButton episodeArtifactButton { get; init; }

    public void Init(EpisodeData episode)
    {
        titleText.Text = episode.EpisodeName.InCapitals();
        episodeNumberingTitleText.Text = EpisodeData.GetEpisodeNumericName(episode.episodeNumber);
        episodeArtifactButton.Show(episode);
    }
}
