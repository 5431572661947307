/*
 * Builds the menu of difficulties and hands its parts to a `SagaDifficultyPickerView`, which
 * controls them from then on.
 */
using Engine;
using Engine.Building;
using Engine.Input;
using Engine.Layout;
using Game.Kit;
using Game.Widgets.Toggles;

namespace Game.Campaign.Difficulties;

public static class DifficultyPickerElements
{
    extension(SceneObject root)
    {
        /// Creates the difficulty menu, which opens above its button. A click outside of it closes it without changing the difficulty.
        public SagaDifficultyPickerView DifficultyPicker(PickerButton button, bool isWide = false)
        {
            var menu = root.Child("DifficultyMenu").Fill().Hidden();
            var outside = menu.Child("Outside").Add(new TouchArea()).FillWindow().Touchable();
            // Comes after the outside area and blocks touches, so a click between the rows doesn't
            // count as outside. Five rows need 5 * 92 + 4 * 12 + 48 = 556.
            var rows = (isWide ? menu.Child("Aside").AsSidePanel() : menu).DarkPanel().BlockTouches().BottomLeft(540, 556, x: 17, y: 112)
                .Pops().Object.Add(new Column { Spacing = 12, Padding = new(Top: 24, Bottom: 24), FitsContent = true });
            return root.Add(new SagaDifficultyPickerView
            {
                pickerButton = button,
                menuContainer = menu,
                backgroundClickDetector = outside,
                pickerMenuItems = [.. SagaDifficultyExtensions.SortedDifficulties.Select(_ => rows.PickerMenuItem().Center(496, 92))],
            });
        }
    }
}
