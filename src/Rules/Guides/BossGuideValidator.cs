using Game.Artifacts;
using Game.Campaign.Episodes;
using Game.Characters.Definitions;
using Infrastructure.Content;

namespace Game.Guides;

/// Checks the guides for the bosses of the campaign: a player who loses must be able to follow the advice immediately.
sealed class BossGuideValidator(ContentReader reader, Rows<BossGuide> guides, Rows<EpisodeConfig> episodes) : IContentValidator
{
    const int FewestHeroes = 3, MaxHeroes = 5, Actions = 2;

    public IEnumerable<string> Mistakes() =>
    [
        .. reader.FindDuplicates(guides.Values, guide => guide.Boss.id, "boss"),
        .. from episode in episodes.Values
           where guides.Values.All(guide => guide.Boss.id != episode.Boss.id)
           select $"{reader.PlaceOf(episode)}: nobody tells how {episode.Boss.displayName} is beaten",
        .. from guide in guides.Values
           from mistake in Mistakes(guide)
           select $"{reader.PlaceOf(guide)}: {mistake}",
    ];

    IEnumerable<string> Mistakes(BossGuide guide)
    {
        if (guide.Heroes.Count is < FewestHeroes or > MaxHeroes) yield return $"{FewestHeroes} to {MaxHeroes} heroes should answer";
        if (guide.Actions.Distinct().Count() != Actions) yield return $"there should be {Actions} ways to grow";
        if (episodes.Values.FirstOrDefault(episode => episode.Boss.id == guide.Boss.id) is not { } episodeConfig) yield break;
        EpisodeConfig[] past = [.. episodes.Values.Where(episode => episode.Episode <= episodeConfig.Episode)];
        if (!guide.Heroes.Any(hero => past.Any(episode => IsAvailableBefore(hero, episode, episodeConfig))))
            yield return "one of the heroes should be easy to get";
        if (guide.Set.Origin == ArtifactSetOrigin.Campaign && past.All(episode => episode.Set != guide.Set))
            yield return $"{guide.Set.Name} is found only later";
    }

    /// True if the player can have the hero before he meets the boss of the campaign episode `episodeConfig`, because the hero joins earlier or can be won in
    /// `episode`.
    static bool IsAvailableBefore(CharacterBaseData hero, EpisodeConfig episode, EpisodeConfig episodeConfig) =>
        episode.Drops.Contains(hero) || episode.Stage.Any(stage => stage.Value.Recruit == hero
            && (episode != episodeConfig || stage.Key < episodeConfig.Stages.Count));
}
