using Game.Campaign.Stories;
using Infrastructure.Content;

namespace Game.HexIsland;

/// The story that is shown when a new island of the Mystery Island appears. `Land` is the campaign episode whose landscape is the background.
sealed record IslandIntroConfig(int Land, CutsceneStep[] Steps)
{
    static readonly IReadOnlyDictionary<string, IslandIntroConfig> written = ContentFileReader.Named<IslandIntroConfig>("island/stories");

    public static CutscenePresenterSceneMessage? Of(CycleData island) =>
        written.TryGetValue(island.mapRef, out var story) ? new(island.LocalizedTitle, story.Land, story.Steps) : null;
}
