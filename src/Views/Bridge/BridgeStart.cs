/*
 * Runs the start as one sequence in which each step waits for what it needs: sign-in, loaded data,
 * an opened save, then the scene whose Guide starts the first battle.
 */
using Engine;
using Game.Cloud;
using Game.Identity;
using Game.Players;
using Game.Saves;
using Game.Shell;
using Infrastructure.Waiting;

namespace Game.Bridge;

/// Opens the player's game, or begins a new one, and goes to the first stage that isn't won.
public sealed class BridgeStart(
    IGameDataManager gameData, SavedGameOpener opener, GameFlow flow, IMutableLocalPlayerProvider pending, ILocalPlayerProvider players,
    IGameSceneManager scenes, FrameLoop loop, IFirebaseManager backend, ArenaManager identity)
{
    const int FirstHero = 18;

    public async Task Begin()
    {
        gameData.Load();
        await loop.Until(() => backend.Status >= FirebaseStates.WaitingForAuthChoice);
        // A status beyond this one also ends the wait above, and then no anonymous sign-in is
        // requested.
        if (backend.Status == FirebaseStates.WaitingForAuthChoice) backend.AuthenticateAnonymously();
        await loop.Until(() => gameData.DidFinishLoading);
        if (!await opener.Open()) return;

        pending.TriggerReady();
        identity.Init().Forget();
        // Only a player without characters gets the initial party; the battle needs somebody to
        // send.
        if (players.LocalPlayer!.AllCharacters.Count == 0) flow.SetInitialParty(FirstHero);
        (await scenes.LoadScene(BridgeScene.Name, GameSceneLoadMode.Single))?.Get<Guide>().GoOn();
    }
}
