/*
 * Gives the scene tests one sample of the info tooltip, with an owner of 80 by 80 in the middle of
 * a 720 by 1280 stage.
 */
using Engine;
using Engine.Building;
using Game.Screens.Tooltips;

namespace Tests.Screens;

public sealed class TooltipSceneTests : SceneTests
{
    public override IEnumerable<Sample> Samples =>
    [
        new(IInfoTooltipUIController.SCENE_NAME, _ => new InfoTooltipPayload(Owner(), new() { Title = "Stunned", Description = "Misses the next turn." })),
    ];

    static SceneObject Owner() => new SceneObject("Stage").Center(720, 1280).Child("Owner").Center(80, 80);
}
