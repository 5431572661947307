using Game.Heroes.Lists;
using Game.Players;
using Game.Wording;
using Infrastructure.Localization;

namespace Game.Stages;

/// Says whom a battle admits, and up to which rank they count.
public sealed class PartyLimitationInfoViewModel
{
    const int HighestCapWorthTelling = 5;

    public PartyLimitationInfoViewModel(FullBattleRulesPack? fullBattleRulesPack,
        IHeroFilterOptionsDataProvider heroFilterOptionsDataProvider, bool isForDragon = false)
    {
        (LimitationText, Sprites) = ExtractLimitationTextAndSprites(fullBattleRulesPack, heroFilterOptionsDataProvider, isForDragon);
        RankCapText = ExtractRankCapText(fullBattleRulesPack?.RankCap ?? 0);
    }

    /// The icons of the kinds that the text names.
    public IReadOnlyList<string> Sprites { get; }
    public string LimitationText { get; }
    public string RankCapText { get; }
    public string FullLimitationText => $"{LimitationText}\n{RankCapText}".Trim('\n');
    public bool ShouldShowLimitationText => !string.IsNullOrWhiteSpace(LimitationText);

    /// Rules for every fighter hide those for the party; of several for the party the first gives the number.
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
