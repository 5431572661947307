/*
 * Builds controls that take input, each as a small tree of scene objects below the given parent,
 * with a component that drives it. The methods lay out the visible parts and hand them to that
 * component, which is returned so that the caller can place it and use it. Only the drop-down
 * wires its clicks here; the other controls set up a touch target and leave the rest to their
 * components.
 */
using Engine;
using Engine.Building;
using Engine.Drawing;
using Engine.Input;
using Engine.Typography;
using Game.Kit.Surfaces;
using Infrastructure.Localization;

namespace Game.Kit;

/// Creates text fields, sliders and similar controls.
public static class InputControlElements
{
    const float OptionHeight = 52, MaxOptions = 6.5f, HugeSize = 2000;

    extension(ISceneElement parent)
    {
        /// A text field for one line. The hint is shown while it is empty.
        public TextField WritingField(string hint, int limit = int.MaxValue)
        {
            var field = parent.Paint(new TextFieldBackground());
            var line = field.Viewport().Fill(sides: 27, ends: 0);
            var label = line.Text("", TextStyles.Body(26)).Aligned(Align.Start).Fill();
            label.Object.Pivot = new(0, .5f);
            return field.Object.Add(new TextField
            {
                Label = label,
                Hint = line.Text(hint, TextStyles.Quiet(26)).Aligned(Align.Start).Fill(),
                Limit = limit,
                IsTouchTarget = true,
            });
        }

        /// A text field for several lines.
        public TextField WritingArea(string hint, int limit = int.MaxValue)
        {
            var field = parent.Paint(new TextFieldBackground());
            var container = field.Viewport().Fill(sides: 20, ends: 12);
            return field.Object.Add(new TextField
            {
                Label = Line("", TextStyles.Body(23)),
                Hint = Line(hint, TextStyles.Quiet(23)),
                Limit = limit,
                IsMultiline = true,
                IsTouchTarget = true,
            });

            Label Line(string text, TextStyle style)
            {
                var label = container.Text(text, style).Wrapped().Aligned(Align.Start, Align.Start).DockTop(100);
                // The pivot is at the top, so that a change of height extends the label downwards
                // from its first line.
                label.Object.Pivot = new(.5f, 1);
                return label;
            }
        }

        /// A drop-down list. The first option is selected.
        public DropDown DropDown(params string[] options)
        {
            // Needs at least one option, since options[0] throws on an empty array.
            var button = parent.MenuButton(options[0]);
            var list = button.Child("List").OnCanvas(SortingLayer.UITopFeedback).Fill().Hidden();
            // Reaches 2000 beyond the button on every side, so that a click beside the open list
            // closes it.
            list.Child("Around").Add(new TouchArea()).Fill(-HugeSize).Touchable().Clicked += () => list.SetActive(false);
            // As high as the rows plus the inset of 10 at both ends, but with room for at most 6.5
            // rows: 4 options give 4 * 52 + 20 = 228, 10 options give 6.5 * 52 + 20 = 358. Blocks
            // touches, so that a click on the panel doesn't reach the area around it and close the
            // list.
            var panel = list.Paint(new TooltipBackground(Point: .5f)).BlockTouches()
                .Below(230, Math.Min(options.Length, MaxOptions) * OptionHeight + 20, gap: 14);
            // Has the height of all rows, such as 520 for 10 options, and scrolls within the
            // panel.
            var rows = panel.Viewport().Fill(inset: 10).Child("Options").Top(0, options.Length * OptionHeight).Scrolls();
            var choice = new DropDown
            {
                Options = [.. options.Select(option => option.TranslateIfKey())],
                Button = button,
                Label = button.Label,
                List = list,
                Rows = rows.Get<Scroll>()!,
            };
            for (var i = 0; i < options.Length; i++)
            {
                // Each handler needs its own copy: the lambdas would share the loop variable,
                // which equals options.Length after the loop.
                var option = i;
                var row = rows.Child("Option").Add(new TouchArea()).Top(210, OptionHeight, y: i * OptionHeight);
                row.Text(options[i], TextStyles.Strong(25)).AutoSize(18).Fill();
                row.Clickable().Clicked += () => choice.Choose(option);
            }
            return button.Object.Add(choice);
        }

        /// A joystick that appears where the player touches this area.
        public FloatingJoystick Joystick()
        {
            var area = parent.Child("Joystick").FillWindow();
            var ring = area.Paint(new JoystickRing()).Center(97, 97).Hidden();
            // The knob is a child of the ring, so it moves and hides with it.
            return area.Add(new FloatingJoystick { Ring = ring.Object, Knob = ring.Paint(new SwitchKnob()).Center(47, 47).Object, IsTouchTarget = true });
        }

        public Slider Slider(float value)
        {
            var area = parent.Child("Slider").Add(new TouchArea { IsTouchTarget = true });
            // Bar and slider get the same value, so that they agree from the start.
            return area.Object.Add(new Slider
            {
                Bar = area.ProgressBar(BarColor.Prize, value).Fill(sides: 0, ends: 12),
                Knob = area.Paint(new SwitchKnob()).Center(50, 50).BlockTouches(),     // at both ends, the knob protrudes from the switch
                Value = value,
            });
        }
    }
}
