/*
 * Builds the tooltip for a character's ability. GetAbilityStats gathers the range, target, hits,
 * turns and lock banner as texts, and GetAbilityTooltipPayload distributes them over the header,
 * footer and top banner. A fact that doesn't apply is an empty string, which the payload also uses
 * to leave out the icon beside the hits or turns.
 */
using System.Numerics;
using Engine;
using Game.Battles.Actions;
using Game.Characters.Abilities;
using Game.Kit;
using Game.StaticData.Colors;
using Game.Wording;
using Game.Wording.Abilities;
using Infrastructure.Localization;
using SkiaSharp;
using static Game.Screens.Tooltips.InfoTooltipProperties;
using static Game.Wording.GameConsts;

namespace Game.Screens.Tooltips;

public sealed class AbilitiesTooltipProvider(IColorsLibrary colors) : IAbilitiesTooltipProvider
{
    const int Width = 450, FirstUpgradedLevel = 2;

    public InfoTooltipPayload GetAbilityTooltipPayload(CharacterAbility ability,
        SceneObject rectTransform, bool shouldDisplayTooltipLevels, Vector2 offset = default)
    {
        var stats = GetAbilityStats(ability);
        return new(rectTransform, new()
        {
            Title = ability.LocalizedDisplayName,
            Description = ability.GetDescription(showInlineSprites: true),
            HeaderLeftText = stats.RangeType,
            HeaderRightText = stats.TurnsText,
            HeaderRightImage = stats.TurnsText == "" ? null : AttackTypeIcons.IconCycle,
            FooterLeftText = stats.TargetText,
            FooterLeftImage = stats.TargetSprite,
            FooterRightText = stats.HitsText,
            FooterRightImage = stats.HitsText == "" ? null : AttackTypeIcons.IconHits,
            TopBannerText = stats.LockedBannerText,
            TopBannerColor = stats.LockedBannerColor,
            ListItems = shouldDisplayTooltipLevels ? Levels(ability) : null,
            AuxiliaryData = ability,
            PositionOffset = offset,
            WidthOverride = Width,
        });
    }

    /// <summary>
    /// With shortVersion, the target and hits are plain text without links and a cooldown is a bare
    /// number, but the range type remains a link.
    /// </summary>
    public AbilityTooltipData GetAbilityStats(CharacterAbility ability, bool shortVersion = false)
    {
        var type = ability.GetAbilityType(damagingActionsOnly: false);
        var target = AbilityDesc.GetTargetTypeTitle(type);
        var (banner, color) = Lock(ability);
        return new(                                               // passive abilities have no range
            ability.Steps.Count == 0 || !ability.IsActiveAbility ? "" : TooltipLink.To("rangeType", ability.RangeType, ability.RangeType.GetDisplayName()),
            shortVersion || target == "" ? target : TooltipLink.To("target", type, target),
            Hits(ability, shortVersion), Turns(ability, shortVersion), AttackTypeIcons.GetTargetTypeSprite(type), banner, color);
    }

    /// The number of an ability's hits, as text. A range if some of them depend on conditions. Unless isShort is true, the number is a link to an
    /// explanation.
    static string Hits(CharacterAbility ability, bool isShort)
    {
        // Steps without conditions give the lower bound, all steps the upper one. An unconditional
        // step with 2 attacks and a conditional one with 1 give "2-3"; if both are unconditional,
        // the result is "3".
        var (guaranteedAmount, all) = (ability.Steps.Where(step => step.Conditions.Count == 0).Sum(AttackCount), ability.Steps.Sum(AttackCount));
        if (all < 1) return "";
        var count = guaranteedAmount == all ? $"{all}" : $"{guaranteedAmount}-{all}";
        return isShort ? count : TooltipLink.To("hits", count, AbilityDesc.Hits(all));

        // Only attack actions count, and those marked with ignoreInTooltipCount are left out, so
        // an ability without countable attacks shows no hits at all.
        static int AttackCount(CharacterAbilityStep step)
            => step.Actions.OfType<BattleAtomicActionAttack>().Where(attack => !attack.ignoreInTooltipCount).Sum(attack => attack.attacksCount);
    }

    /// <summary>
    /// A cooldown takes precedence over the limit of one use per turn. The text for that limit is
    /// the same in the short version.
    /// </summary>
    static string Turns(CharacterAbility ability, bool isShort) => ability.MaxCooldown switch
    {
        > 0 and var turns => isShort ? $"{turns}" : AbilityDesc.ActionValues.TurnsDuration(turns),
        _ => ability.MaxUsesPerTeamTurn == 1 ? "Abilities.OncePerAnyTeamTurn".Translate() : "",
    };

    (string Text, SKColor? Color) Lock(CharacterAbility ability)
    {
        if (!ability.IsLocked) return ("", null);
        // An ascended ability names the ascension level that unlocks it, others the rank. Both
        // translations take the number as unlockLevel.
        var (key, level, color) = ability.AbilityFixedData.IsAscendedAbility
            ? ("HeroCard.AbilityTooltip.UlocksAtAscension", ability.LockedAscensionLevel, "aura-ascend")
            : ("HeroCard.AbilityTooltip.UlocksAtRank", ability.AbilityFixedData.UnlockAtRank, "aura-rank-up");
        return (key.Translate(("unlockLevel", level)), colors.GetColor(color).ToSkColor());
    }

    static InfoTooltipListItem[] Levels(CharacterAbility ability)
    {
        var level = "LevelShort".Translate().InCapitals();
        // The first upgrade leads to level 2, hence the offset. With an UpgradeLevel of 1 and
        // three upgrades, level 2 is shown as unlocked and levels 3 and 4 as locked.
        return [.. ability.AbilityFixedData.Upgrades.Select((upgrade, i) => new InfoTooltipListItem(
            i < ability.UpgradeLevel ? AttackTypeIcons.IconUnlocked : AttackTypeIcons.IconLocked,
            $"{$"{level}{i + FirstUpgradedLevel}".With(':')} {CharacterAbilityUpgrades.GetUpgradeDescription(upgrade, ability.AbilityFixedData)}"))];
    }
}
