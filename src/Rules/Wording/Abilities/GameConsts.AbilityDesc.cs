using Game.Battles.Triggers;
using Game.Characters.Abilities;
using Game.Characters.Statuses;
using Infrastructure.Localization;
using static Game.Characters.Statuses.CharacterStatusBaseData;

namespace Game.Wording;

public static partial class GameConsts
{
    /// Creates the keywords and values in the descriptions of abilities. A keyword is a link to the tooltip that explains it.
    public static partial class AbilityDesc
    {
        static readonly BattleTiming[] beforeTurns =
        [
            BattleTiming.WavePrep, BattleTiming.BeforeBattleStart, BattleTiming.BattleStart, BattleTiming.BeforeWaveStart,
            BattleTiming.WaveAndTurnStart, BattleTiming.WaveStart, BattleTiming.AfterWaveStart,
        ];

        public static string CantBeBlocked => "Abilities.Footnotes.CantBeBlocked".Translate();

        /// A link to the tooltip about the disadvantage of those who defend in the arena. The key is that of the link's text.
        public static string DisadvantageKeyword(string key = "HeroCard.Disadvantage") => TooltipLink.To("disadvantage", "x", key.Translate());

        public static string DefaultSkillKeyword() => TooltipLink.To("defaultSkill", "x", "HeroCard.DefaultSkill".Translate());
        public static string TimingKeyword(BattleTiming timing) => TooltipLink.To("trigger", timing, TimingName(timing));

        public static string TimingName(BattleTiming timing) => $"HeroCard.Timing.{timing}".TranslateFor(timing, instead: $"{timing}");
        public static string TimingHeader() => "HeroCard.Timing.Header".Translate();
        public static string TimingExplanation(BattleTiming timing) => $"HeroCard.Timing.{timing}Description".TranslateFor(timing);

        public static string DamageClause(string amount, bool showInlineSprites, string key = "Abilities.DamageClasue")
            => key.Translate(("amount", amount), ("icon", showInlineSprites ? InfoTooltips.DamageSprite ?? "" : ""));

        /// Describes damage as a percentage, for example of the character's attack. In some languages, that has another grammar than a number.
        public static string DamageShare(string percentage, bool showInlineSprites) => DamageClause(percentage, showInlineSprites, "Abilities.DamageShare");

        public static string Hits(int hits) => "Abilities.HitsCount".Translate(("hitsCount", hits));

        public static string GetTargetTypeTitle(AbilityTargetingType type) => type switch
        {
            AbilityTargetingType.Unknown => "",
            AbilityTargetingType.AOE => "Abilities.TargetAoe".Translate(),
            AbilityTargetingType.Piercing => "Abilities.TargetPenetrate".Translate(),
            _ => $"Abilities.Target{type}".Translate(),
        };

        /// Explains a target type. For types that also hit others than the target, includes how much damage they take.
        public static string GetTargetTypeDescription(AbilityTargetingType type)
        {
            if (type == AbilityTargetingType.Unknown) return "";
            var text = (type == AbilityTargetingType.AOE ? "Abilities.TargetAoeDescription" : $"Abilities.Target{type}Description").Translate();
            return type is AbilityTargetingType.Adjacent or AbilityTargetingType.AOE
                or AbilityTargetingType.AllInRange or AbilityTargetingType.Chain or AbilityTargetingType.Piercing
                ? $"{text}\n\n{"Abilities.TargetDescriptionExtraInfo".Translate()}" : text;
        }

        /// The name of a status in its colour, with a link to its description. addType adds whether it is a buff or a debuff, showInlineSprites adds its
        /// icon. colorConstOverride is the name of another colour.
        public static string GetStatusDescription(CharacterStatusBaseData statusData, bool addType, bool showInlineSprites, string? colorConstOverride = null)
        {
            var color = colorConstOverride ?? (statusData.EffectType == StatusEffectType.Buff ? "battle-status-buff-200" : "battle-status-debuff-200");
            var sprite = showInlineSprites && InlineSprites.StatusSpriteName(statusData) is { } icon ? icon + '\u00A0' : "";
            var name = $"<link=\"status_{statusData.DisplayName}\">{sprite}<color=colorlib:{color}"
                + $"><style=TooltipLink>{statusData.LocalizedName}</style></color></link>";
            return addType ? "Abilities.StatusOfType".Translate(("status", name), ("type", statusData.EffectType.Translate())) : name;
        }

        /// Lists the moments of a battle at which abilities can take effect, such as the start of a turn, and highlights this one.
        public static string TimingTooltipDescription(BattleTiming timing)
        {
            var step = 0;
            List<string> lines = [TimingExplanation(timing), "", Bold("StartOfEachWave"), .. beforeTurns.Select(moment => Step(moment)), "", Bold("EachTurn")];
            lines.Add(Step(BattleTiming.WaveAndTurnStart, $" ({"HeroCard.Timing.FromSecondTurn".Translate()})"));
            lines.AddRange([Step(BattleTiming.TurnStart), $"<i>{"HeroCard.Timing.HeroesAct".Translate()}</i>",
                Step(BattleTiming.AfterActing), Step(BattleTiming.TurnEnd)]);
            if (timing is BattleTiming.WaveEnd or BattleTiming.BattleEnd) lines.AddRange(["", Step(BattleTiming.WaveEnd), Step(BattleTiming.BattleEnd)]);
            lines.AddRange(["", "HeroCard.Timing.SameStepOrder".Translate(), "HeroCard.Timing.PortalNote".Translate()]);
            return string.Join('\n', lines);

            string Step(BattleTiming moment, string suffix = "")
            {
                var line = $"{++step}. {TimingName(moment)}{suffix}";
                return moment == timing ? $"<color=colorlib:battle-status-buff-200><b>{line}</b></color>" : line;
            }

            static string Bold(string key) => $"<b>{$"HeroCard.Timing.{key}".Translate()}</b>";
        }
    }
}
