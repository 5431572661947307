using Engine;
using Engine.Building;
using Game.Kit;
using Game.Screens;
using Game.Screens.Controllers;

namespace Game.Guilds.Hall;

/// As long as the online world doesn't answer.
public sealed class GuildArenaPlayerNotReadyView : PresentableScreen, IUIControllerViewVoidPayload
{
    public override bool ShouldHideMainTabBar => false;
}

public static class GuildArenaPlayerNotReadyScreenScene
{
    public const string Name = "GuildArenaPlayerNotReadyScreenScene";

    [Scene(Name)]
    public static GuildArenaPlayerNotReadyView Build(SceneObject root)
    {
        root.Fill();
        root.GuildHall();
        var card = root.Card().Center(560, 220, y: 40);
        card.Waiting(90).Move(y: 40);
        card.Text("Guilds.Waiting", Letters.Body(27)).Wrapped().AutoSize(20).Bottom(500, 70, y: 26);
        return root.Add(new GuildArenaPlayerNotReadyView());
    }
}
