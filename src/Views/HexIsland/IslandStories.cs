using Game.Campaign.Stories;
using Infrastructure.Content;

namespace Game.HexIsland;

/// What is told when an island rises, and in the colours of which land.
sealed record IslandStory(int Land, CutsceneStep[] Steps)
{
    static readonly IReadOnlyDictionary<string, IslandStory> written = ContentFile.Named<IslandStory>("island/stories");

    public static CutscenePresenterSceneMessage? Of(CycleData island) =>
        written.TryGetValue(island.mapRef, out var story) ? new(island.LocalizedTitle, story.Land, story.Steps) : null;
}
