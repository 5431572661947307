/*
 * Builds the object tree of the battlefield and hands its pieces to one BattleMapVisuals. Ground,
 * props and characters are children of the field, which carries the camera, while backdrop and
 * weather are its siblings.
 */
using Engine;
using Engine.Building;
using Engine.Drawing;
using Engine.Input;
using Game.Art.Magic;
using Game.Tutorials;

namespace Game.Battles.Board;

public static class BattleMapElements
{
    extension(ISceneElement parent)
    {
        /// Creates the map, which fills the screen and is drawn behind all other screens. Input handlers for the board belong on its object.
        public BattleMapVisuals BattleMap()
        {
            var map = parent.Child("BattleMap").Add(new TouchArea()).BlockTouches().FillWindow().Object;
            map.Add(new Canvas { IsGroup = true });
            var backdrop = map.Child("Backdrop").Add(new SpriteGraphic()).FillWindow();
            var field = map.Child("Field");
            // The camera sits on the field, but its controller sits on the map object, next to the
            // touch area whose drags it handles.
            var camera = map.Add(new BattleCameraController { Camera = field.Add(new Camera()) });
            // The order is fixed by the constructors: the ground needs the camera controller, and
            // the highlights need the ground.
            var ground = field.Child("Ground").Add(new BoardGround(camera));
            ground.Object.Add(new PulsingHighlightsGraphic(ground));
            return map.Add(new BattleMapVisuals
            {
                CameraController = camera,
                backdrop = backdrop,
                ground = ground,
                props = field.Child("Things"),
                characters = field.Child("Characters"),
                weather = map.Child("Weather").Fill().Add(new EnvironmentEffectsManager()),
                tutorialHandContainer = parent.TutorialHand(seenWith: field),
            });
        }
    }
}
