/*
 * Makes a sample of each tab in both arena scenes, and one of the info popup. Prepare takes the
 * game online for them.
 */
using Engine.Input;
using Game.Arena;
using Infrastructure.Localization;
using Tests.Guilds;
using Tests.Screens;

namespace Tests.Arena;

public sealed class ArenaSceneTests : SceneTests
{
    /// <summary>
    /// Cuts the last five letters from the scene's name, so that a name like "DuelScene" becomes
    /// "Duel", followed by the tab.
    /// </summary>
    public override IEnumerable<Sample> Samples =>
    [
        .. from scene in new[] { ArenaScene.RuzOri, ArenaScene.TowersArena }
           from tab in Enum.GetValues<IRuzOriUIController.TabType>()
           select new Sample(scene) { Name = $"{scene[..^5]}-{tab}", Then = game => Turn(game, tab) },
        new(ArenaInfoScene.Name, _ => new ArenaInfoPopupPayload("Playmode.Arena".Translate(), "Arena.InfoTooltip.Welcome".Translate())),
    ];

    protected internal override void Prepare(PlayedGame game) => game.GoOnline();

    /// <summary>
    /// Closes what covers the arena first, so that the tab is visible once it is shown.
    /// </summary>
    static void Turn(PlayedGame game, IRuzOriUIController.TabType tab)
    {
        while (game.Stack.TopScreen is not ArenaScreen) game.Press(Key.Escape).Settled();
        game.Shown<ArenaScreen>()!.ShowTab(tab);
        game.Settled();
    }
}
