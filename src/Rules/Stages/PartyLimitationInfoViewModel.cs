using Game.Heroes.Lists;
using Game.Players;
using Game.Wording;
using Infrastructure.Localization;

namespace Game.Stages;

/// Describes which characters may take part in a battle. Also tells the highest rank that counts there, if heroes above it fight as if they only had that
/// rank.
public sealed class PartyLimitationInfoViewModel
{
    const int HighestCapWorthTelling = 5;

    public PartyLimitationInfoViewModel(FullBattleRulesPack? fullBattleRulesPack,
        IHeroFilterOptionsDataProvider heroFilterOptionsDataProvider, bool isForDragon = false)
    {
        (LimitationText, Sprites) = ExtractLimitationTextAndSprites(fullBattleRulesPack, heroFilterOptionsDataProvider, isForDragon);
        RankCapText = ExtractRankCapText(fullBattleRulesPack?.RankCap ?? 0);
    }

    /// The icons of the classes, factions and so on that a battle requires of the party.
    public IReadOnlyList<string> Sprites { get; }
    public string LimitationText { get; }
    public string RankCapText { get; }
    public string FullLimitationText => $"{LimitationText}\n{RankCapText}".Trim('\n');
    public bool ShouldShowLimitationText => !string.IsNullOrWhiteSpace(LimitationText);

    /// Returns the conditions for the party that are shown. Conditions for individual characters take precedence over those for the whole party.
    /// RequiredAmount and Type are those of the first condition for the whole party.
    public static (IEnumerable<BattleRule> Rules, bool IsIndividual, int? RequiredAmount, PartyRuleType? Type)? ExtractLimitationData(FullBattleRulesPack? pack)
        =>
        pack switch
        {
            { IndividualRules: [_, ..] rules } => (rules, true, null, null),
            { PartyRules: [var first, ..] all } => (all.SelectMany(rule => rule.Rules ?? []), false, first.RequiredCount, first.Type),
            _ => null,
        };

    public static (string Text, IReadOnlyList<string> Sprites) ExtractLimitationTextAndSprites(
        FullBattleRulesPack? pack, IHeroFilterOptionsDataProvider options, bool isForDragon = false)
    {
        if (ExtractLimitationData(pack) is not { } data) return ("", []);
        var kinds = data.Rules.Select(options.GetVisualDataForBattleRule).OfType<SpriteFilterOption>().ToList();
        if (kinds.Count == 0) return ("", []);
        var key = data switch
        {
            { IsIndividual: true } when isForDragon => "PreBattle.OnlyAllowedLimitation.Dragon",
            { IsIndividual: true } => "PreBattle.OnlyAllowedLimitation",
            { Type: PartyRuleType.AtMost } => "PreBattle.AtMostLimitation",
            { RequiredAmount: IPlayer.PARTY_MAX_SIZE } => "PreBattle.AtLeastLimitation.Full",
            _ => "PreBattle.AtLeastLimitation",
        };
        var text = key.Translate(("limitationsText", string.Join(' ', kinds.Select(kind => kind.Text))), ("requiredAmount", data.RequiredAmount ?? 0));
        return (text, [.. kinds.Select(kind => kind.Sprite).OfType<string>()]);
    }

    public static string ExtractRankCapText(int rankCap) => rankCap is >= 1 and <= HighestCapWorthTelling
        ? "PreBattle.RankCap.Capped.Description".Translate(("rankCap", $"{rankCap}{GenericInlineTextSpriteType.StarGold.ToInlineSprite()}"))
        : "";

    public sealed class Factory(IHeroFilterOptionsDataProvider options)
    {
        public PartyLimitationInfoViewModel Create(FullBattleRulesPack? pack, bool isForDragon = false) => new(pack, options, isForDragon);
    }
}
