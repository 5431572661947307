using Engine;
using Engine.Input;
using Game.Kit;

namespace Game.Widgets.Toggles;

/// A tab for one of several consecutive steps, such as those of an offer. Completed ones have a check mark.
public sealed class ArrowTabSwitchButtonView : Component
{
    bool isSpecial;

    public required Toggle toggle { get; init; }
    public required ActionButton button { get; init; }
    public required SceneObject checkmark { get; init; }

    public void Initialize(bool isOn, bool isChecked, bool shouldUseSpecialColorScheme)
    {
        isSpecial = shouldUseSpecialColorScheme;
        Object.SetActive(true);
        toggle.SetQuietly(isOn);
        checkmark.SetActive(isChecked);
        button.Content.SetActive(!isChecked);
        Colour(isOn);
    }

    protected override void OnCreate()
    {
        button.Clicked += toggle.Turn;
        toggle.Shown += Colour;
    }

    void Colour(bool isOn) => button.Color = isOn ? Palette.Yellow : isSpecial ? Palette.Purple : Palette.Blue;
}
