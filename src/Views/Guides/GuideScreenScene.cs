/*
 * Builds the object tree of the guide screen and hands its widgets to a GuideScreenView. The root
 * is split into an upper stage, with backdrop, pedestal, name and adviser, and a lower sheet with
 * a ribbon title and the guide's content. Texts start empty, and both the adviser and the
 * character's widgets are created, because the view fills them and switches between them later.
 */
using Engine;
using Engine.Building;
using Game.Art;
using Game.Heroes.Panels;
using Game.Kit;

namespace Game.Guides;

public static class GuideScreenScene
{
    public const string Name = "GuideScreenScene";

    /// <summary>
    /// Width goes to the presenter as its content width, 32 less than the 640 of the field around
    /// it.
    /// </summary>
    const float SheetShare = .53f, Width = 608;

    [SceneBuilder(Name)]
    public static GuideScreenView Build(SceneObject root)
    {
        root.BackgroundBelowScene();

        var scene = root.Child("Stage");
        var background = CharacterBackgroundView.Build(scene);
        scene.TopShade();
        var statue = CharacterPedestalView.Build(scene);
        var name = scene.BigTitle("", size: 60, TitleGradient.Cream).Top(520, 92, y: 8);
        var adviser = scene.Child("Adviser").Bottom(0, 0, y: 40);
        adviser.Actor("osric", height: 360);

        var lower = root.Child("Lower");
        root.Add(new VerticalSplitLayout { Upper = scene, Lower = lower, Share = SheetShare, SideBySideBottomShare = .08f });
        var sheet = lower.Frame().BlockTouches().FullHeight(693, top: 10, bottom: 12);
        sheet.Ribbon("", textSize: 44, out var title).Top(560, 110, y: -44);
        return root.Add(new GuideScreenView
        {
            backButton = scene.BackButton(),
            backgroundView = background,
            pedestal = statue,
            characterName = name,
            adviser = adviser,
            title = title,
            guidePresenterView = GuidePresenterView.Build(sheet.SunkField().FullHeight(640, top: 76, bottom: 28), Width),
        });
    }
}
