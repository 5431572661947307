using System.Numerics;
using Engine;
using Engine.Drawing;
using Game.Characters.Abilities;
using SkiaSharp;

namespace Game.Screens.Tooltips;

public interface IAbilitiesTooltipProvider
{
    /// Creates the tooltip for an ability. With shouldDisplayTooltipLevels, it lists the bonus of each ability level.
    InfoTooltipPayload GetAbilityTooltipPayload(CharacterAbility ability, SceneObject rectTransform, bool shouldDisplayTooltipLevels, Vector2 offset = default);

    /// The properties of an ability, formatted for display. In the short version, numbers have no units and the target has no link.
    AbilityTooltipData GetAbilityStats(CharacterAbility ability, bool shortVersion = false);
}

/// The displayed properties of an ability. Texts are empty if they don't apply.
public sealed record AbilityTooltipData(
    string RangeType, string TargetText, string HitsText, string TurnsText, StaticSprite? TargetSprite, string LockedBannerText, SKColor? LockedBannerColor);
