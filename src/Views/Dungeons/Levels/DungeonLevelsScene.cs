/*
 * Builds the screen with the levels of a dungeon and hands its parts to RovuvodeLevelsScreenView.
 * The scene name ties this builder to the UI controller and the scene installer, which refer to
 * the same constant.
 */
using Engine;
using Engine.Building;
using Game.Art.Landscapes;
using Game.Bars;
using Game.Kit;
using Game.Widgets.Artifacts;
using Game.Widgets.Audio;

namespace Game.Dungeons.Levels;

public static class DungeonLevelsScene
{
    public const string Name = "RovuvodeLevelsScene";

    [SceneBuilder(Name)]
    public static RovuvodeLevelsScreenView Build(SceneObject root)
    {
        root.Paint(new LandscapePicture("dungeon") { IsEmpty = true }).FillWindow().BlockTouches();     // each level has its own torch
        var levels = RovuvodeScrollableLevelsListView.Build(root, top: 216);
        // The panel is as wide as a stage row, so a change there affects it too. The title and the
        // sets inside need 16 + 190 + 440 + 14 = 660 to stay apart.
        var sets = root.DarkPanel().Top(StageLadderRowView.Width, 104, y: 204).Object;
        var guide = root.HelpButton();
        guide.Object.Name = "Guide";
        return root.Add(new RovuvodeLevelsScreenView
        {
            music = root.Add(new ScreenMusic(AudioManager.MusicType.Rovuvode)),
            closeButton = root.BackButton(),
            topPanel = root.CurrencyPanel(right: []),
            titlePlace = root.Child("TitlePlace").DockTop(0),
            guideButton = guide,
            levels = levels,
            possibleSetsContainer = sets,
            possibleSetsTitle = sets.Text("", TextStyles.Bright(24)).Wrapped().AutoSize(17).Left(190, 90, x: 16),
            possibleSets = sets.ArtifactSets().Right(440, 90, x: -14),
        });
    }
}
