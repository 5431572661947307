using Engine;
using Engine.Typography;
using Infrastructure.Formatting;
using static Infrastructure.Formatting.NumbersExtensionMethods;
using static Infrastructure.Formatting.NumbersExtensionMethods.GameStringShortenFormatCondition;

namespace Game.Heroes.Displays;

/// How strong somebody is, or a whole party.
public sealed class Power : Component
{
    public required Label powerText { get; init; }
    public required SceneObject icon { get; init; }

    /// Below 0 it isn't known, and nothing is shown.
    public void DisplayPower(int power, GameStringShortenFormatCondition shorten = From100K)
    {
        powerText.Text = power < 0 ? "" : power.ToGameString(shorten);
        icon.SetActive(power >= 0);
    }
}
