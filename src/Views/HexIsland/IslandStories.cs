using Game.Campaign.Stories;
using Infrastructure.Content;

namespace Game.HexIsland;

/// What is told when an island rises, and in the colours of which land.
sealed record IslandIntroCutscene(int Land, CutsceneStep[] Steps)
{
    static readonly IReadOnlyDictionary<string, IslandIntroCutscene> written = ContentFile.Named<IslandIntroCutscene>("island/stories");

    public static CutscenePresenterSceneMessage? Of(CycleData island) =>
        written.TryGetValue(island.mapRef, out var story) ? new(island.LocalizedTitle, story.Land, story.Steps) : null;
}
