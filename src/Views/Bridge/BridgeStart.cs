using Engine;
using Game.Players;
using Game.Saves;
using Game.Shell;

namespace Game.Bridge;

/// Opens the player's game, or begins a new one, and goes to the first stage that isn't won.
public sealed class BridgeStart(
    IGameDataManager gameData, SavedGameOpener opener, GameFlow flow, IMutableLocalPlayerProvider pending, ILocalPlayerProvider players,
    IGameSceneManager scenes, FrameLoop loop)
{
    const int FirstHero = 18;

    public async Task Begin()
    {
        gameData.Load();
        await loop.Until(() => gameData.DidFinishLoading);
        if (!await opener.Open()) return;

        pending.TriggerReady();
        if (players.LocalPlayer!.AllCharacters.Count == 0) flow.SetInitialParty(FirstHero);
        (await scenes.LoadScene(BridgeScene.Name, GameSceneLoadMode.Single))?.Get<Guide>().GoOn();
    }
}
