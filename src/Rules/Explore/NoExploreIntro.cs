/*
 * Reports at once that loading is done, without loading anything.
 */
namespace Game.Explore;

public sealed class NoExploreIntro : IExploreSceneIntroLoader
{
    public bool IsLoaded => true;
}
