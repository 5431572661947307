using System.Numerics;
using Engine;
using Engine.Drawing;
using Game.Characters.Abilities;
using SkiaSharp;

namespace Game.Screens.Tooltips;

public interface IAbilitiesTooltipProvider
{
    /// With levels, it lists what each of them brings.
    InfoTooltipPayload GetAbilityTooltipPayload(CharacterAbility ability, SceneObject rectTransform, bool shouldDisplayTooltipLevels, Vector2 offset = default);

    /// The short version has bare numbers and no link on the target.
    AbilityStats GetAbilityStats(CharacterAbility ability, bool shortVersion = false);
}

/// What doesn't apply is empty.
public sealed record AbilityStats(
    string RangeType, string TargetText, string HitsText, string TurnsText, StaticSprite? TargetSprite, string LockedBannerText, SKColor? LockedBannerColor);
