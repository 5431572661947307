/*
 * Decides whether an episode's story is due, and shows it before the episode's map opens.
 * ShowCutsceneIfFirstTime checks IsDue, records the episode in the player's data and passes the
 * message made by Of to the cutscene screen. Of combines the written steps with the episode's name
 * and puts its enemies in place of the roles.
 */
using Game.Campaign.Episodes;
using Game.Campaign.Lands;
using Game.Players;
using Game.Screens.Controllers;
using Infrastructure.Content;
using Infrastructure.Localization;
using Infrastructure.Waiting;

namespace Game.Campaign.Stories;

/// Shows the story of each episode once, before the player enters it.
public sealed class EpisodeStoryPresenter(
    IUIController<CutscenePresenterSceneMessage> presenter, ILocalPlayerProvider players, IEpisodeMapLookupService episodes, Rows<EpisodeConfig> configs)
{
    static readonly IReadOnlyDictionary<string, CutsceneStep[]> written = ContentFileReader.Named<CutsceneStep[]>("campaign/stories");

    /// <summary>
    /// Needs a local player. A single number is stored, so once the story of episode 5 was shown,
    /// those of 1 to 4 are no longer due.
    /// </summary>
    public bool IsDue(int episode) => players.LocalPlayer!.data.lastShownCutsceneEpisodeIndex < episode && Of(episode) is not null;

    /// Shows the story of the requested episode if the player hasn't seen it yet. In that case returns true, and the request is handled after the story.
    public bool ShowCutsceneIfFirstTime(CampaignSceneState request)
    {
        var episode = request.EpisodeIdToShow;
        if (!IsDue(episode)) return false;
        // Recorded before the screen opens, so a repeated request finds the story no longer due.
        // CutscenePresenterView saves the game when the story ends.
        players.LocalPlayer!.data.lastShownCutsceneEpisodeIndex = episode;
        presenter.Show(Of(episode)! with { originalCampaignSceneInput = request }).Forget();
        return true;
    }

    public CutscenePresenterSceneMessage? Of(int number)
    {
        if (episodes.GetEpisodeData(EpisodeType.Story, number) is not { } episode || !written.TryGetValue($"{number}", out var steps)) return null;
        var config = configs.Values.First(config => config.Episode == number);
        var title = $"{EpisodeData.GetEpisodeNumericName(number).InCapitals()}\n{episode.EpisodeName}";
        // The steps are copied using "with", because the written ones are shared and must keep
        // their roles.
        return new(title, number,
            [.. steps.Select(step => step with { Figures = [.. step.Figures.Select((figure, index) => ReplaceRole(figure, index, config))] })]);
    }

    /// <summary>
    /// Replaces only the leading name: "boss 360,980 300" becomes the boss's CharClass followed by
    /// " 360,980 300". The index counts all figures of the step and wraps around, so with two front
    /// enemies a "front" at index 2 gets the first one again. Other names stay as written.
    /// </summary>
    static string ReplaceRole(string figure, int index, EpisodeConfig config)
    {
        var role = Stand.Parse(figure).Name;
        var enemies = role switch { "boss" => [config.Boss], "front" => config.Front, "back" => config.Back, _ => null };
        return enemies is null ? figure : enemies[index % enemies.Count].CharClass + figure[role.Length..];
    }
}
