/*
 * Builds a hero list with fixed positions for a place 720 wide and connects its parts to an
 * AllHeroesVisuals. HeroGrid creates the scroll, the class toggles, the drop-down of sort orders
 * from HeroOrder.All and a hidden row of presets, whose toggles come from Preset and share one
 * group.
 */
using Engine;
using Engine.Building;
using Engine.Input;
using Game.Characters;
using Game.Kit;
using Game.StaticData.Icons;
using Game.Widgets.Lists;
using Game.Widgets.Toggles;

namespace Game.Heroes.Lists;

public static class HeroGridWords
{
    const int Presets = 3;

    extension(IPlaced at)
    {
        /// For a place 720 wide: the bar along its upper edge, the cells below. What is given beside it belongs to the screen's head.
        public AllHeroesVisuals HeroGrid(Currency? armySize = null, Button? bookButton = null)
        {
            var grid = at.Child("HeroGrid");
            // Leaves 96 free at the top: the controls take up the first 61, and the line about
            // party limitations reaches from 65 to 95.
            var list = grid.SmartScroll(spacing: 0, AllHeroesRow.Template).Tall(690, top: 96);
            var presets = grid.Child("Presets").TopLeft(160, 61, x: 536).Hidden();
            var onePreset = new ToggleGroup();
            // Class toggles are 67 wide and start every 76 from x = 24. The fourth ends at 319,
            // before the drop-down at 337, which ends at 527, before the presets at 536. A change
            // to one of these has to keep the others clear.
            return grid.Add(new AllHeroesVisuals
            {
                SmartScroll = list,
                rowHeight = 186,
                emptyStateText = grid.Text("", Letters.Pale(29)).Wrapped().Top(560, 90, y: 220).Hidden(),
                partyLimitationInfo = grid.Text("", Letters.Pale(23)).AutoSize(16).Top(672, 30, y: 65),
                presetPicker = presets.Add(new SingleTogglePicker { Options = [.. Enumerable.Range(0, Presets).Select(i => Preset(presets, i, onePreset))] }),
                Filter = grid.Add(new AllHeroesFilter
                {
                    classToggles = [.. CharacterClassesExtensions.VALUES.Select((classId, i)
                        => grid.Filter(CharacterClassAndTypeIcons.GetRegularClassIcon(classId)).TopLeft(67, 61, x: 24 + i * 76))],
                    orders = grid.DropDown([.. HeroOrder.All.Select(order => order.Key)]).TopLeft(190, 61, x: 337),
                }),
                armyCapCurrencyBar = armySize,
                bookOfHeroesButton = bookButton,
                bookOfHeroesBadge = bookButton?.GiftBadge().Object,
            });
        }
    }

    static Toggle Preset(SceneObject row, int place, ToggleGroup group)
    {
        // Has a number instead of an icon. Places count from 0 and labels from 1, so place 2
        // stands at x = 110 and shows 3.
        var toggle = row.Filter(null, group).TopLeft(51, 61, x: place * 55);
        toggle.Text($"{place + 1}", Letters.Bright(27)).Fill();
        return toggle;
    }
}
