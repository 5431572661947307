/*
 * Builds the table of drop chances once, during construction: each weighted list goes through Rows
 * and becomes one list of cells. Rows turns weights into chances and sends each entry down one of
 * three paths: HeroRows, Pieces followed by ArtifactRows, or OtherRow. Each path groups results
 * that look alike and adds up their chances. Heroes and artifact sets are looked up through
 * DataLoader, so its data must be available when the object is created.
 */
using Game.Artifacts;
using Game.Characters;
using Game.Empire;
using Game.Rewards.Looks;
using Game.StaticData;
using Game.StaticData.Icons;
using Game.StaticData.Tables;
using Game.Wording;
using Infrastructure.Formatting;
using Infrastructure.Localization;
using static Infrastructure.Formatting.NumbersExtensionMethods.GameStringShortenFormatCondition;

namespace Game.Rewards.Probabilities;

/// Converts drop weights to chances. Random heroes are split by rarity and random artifacts into single pieces, if the possible results are known.
public class RewardProbabilitiesViewModel(
    IEnumerable<IEnumerable<RewardProbability>> weightedLists, IReadOnlyList<Weighted<int>>? characters = null, ArtifactRewardMutationData? artifacts = null)
    : IRewardProbabilitiesViewModel
{
    public string Title { get; init; } = "";
    public IReadOnlyList<IReadOnlyList<ChanceStatsCellViewModel>> ItemViewModels => Cells;

    /// <summary>
    /// Filled before the constructor ends, so later changes to the weights have no effect. Derived
    /// classes can add further lists, such as the result of GoldRewardItem.
    /// </summary>
    protected List<IReadOnlyList<ChanceStatsCellViewModel>> Cells { get; } = [.. weightedLists.Select(list => Rows([.. list], characters, artifacts))];

    /// The entry for guaranteed gold in a list of possible rewards and their chances.
    public static IReadOnlyList<ChanceStatsCellViewModel> GoldRewardItem(int gold) => GuaranteedRow(new(RewardType.gold, gold), "Completion.Chances.Gold");
    public static IReadOnlyList<ChanceStatsCellViewModel> XpRewardItem(int xp) => GuaranteedRow(new(RewardType.xp, xp), "Completion.Chances.Xp");

    /// <summary>
    /// The amount goes into the translated description, so Range keeps its default (1, 1) and the
    /// amount isn't put in front a second time.
    /// </summary>
    static IReadOnlyList<ChanceStatsCellViewModel> GuaranteedRow(PlayerReward reward, string key)
        => [new(key.Translate(("amount", reward.amount.ToGameString())), 1) { Reward = reward }];

    static IReadOnlyList<ChanceStatsCellViewModel> Rows(List<RewardProbability> list,
        IReadOnlyList<Weighted<int>>? characters, ArtifactRewardMutationData? artifacts)
    {
        // Entries without a reward don't count. With weights 1 and 3 and an entry of weight 6
        // without a reward, the chances are 0.25 and 0.75.
        var total = list.Where(entry => entry.playerReward is not null).Sum(entry => entry.weight);
        // If the total is below 1, nothing is kept and the list of rows is empty, which also
        // avoids a division by zero.
        var entries = list.Where(entry => total >= 1 && entry is { playerReward: not null, weight: > 0 })
            .Select(entry => (Reward: entry.playerReward!, Chance: entry.weight / (float)total)).ToList();
        // Without known characters, heroes aren't split and go through OtherRow like ordinary
        // rewards.
        var heroes = entries.FindAll(entry => entry.Reward.rewardType == RewardType.hero && characters is { Count: > 0 });
        var pieces = entries.FindAll(entry => entry.Reward.IsArtifactReward);
        // Heroes come first, then artifacts, then the rest. If the list has no hero entry,
        // HeroRows gets no characters, as it would otherwise create rows with a chance of 0.
        return
        [
            .. HeroRows(heroes.Sum(entry => entry.Chance), heroes.Count > 0 ? characters! : []),
            .. ArtifactRows(pieces.SelectMany(entry => Pieces(entry.Reward, entry.Chance, artifacts))),
            .. entries.Where(entry => !heroes.Contains(entry) && !entry.Reward.IsArtifactReward)
                .GroupBy(entry => entry.Reward, PlayerReward.SimilarityComparerInstance).Select(OtherRow),
        ];
    }

    /// <summary>
    /// Multiplies the chance of getting any hero by the shares of the characters of each rarity.
    /// With a chance of 0.5 and weights 1, 1 and 2, where the first two share a rarity, both
    /// rarities get 0.25. The share of an unsupported hero is left out, not spread over the others.
    /// </summary>
    static IEnumerable<ChanceStatsCellViewModel> HeroRows(float chance, IReadOnlyList<Weighted<int>> characters) =>
        from entry in Shares(characters)
        let hero = DataLoader.GetCharactersBaseDataByID(entry.Value)
        where hero is { IsSupported: true }
        group entry.Share by hero.Rarity into rarity
        select new ChanceStatsCellViewModel("Completion.Chances.Hero".Translate(("rarity", rarity.Key.Translate())), chance * rarity.Sum())
        {
            Sprite = TavernSprites.Heroes.EmptyHero,
            Rarity = rarity.Key,
        };

    /// <summary>
    /// Without a mutation, the reward itself is the only piece. Otherwise its own set, type and
    /// rank are ignored and each combination of the possible values becomes a piece, whose chance
    /// is the product of the shares: 0.2 with two equally likely sets, one type and a rank of share
    /// 0.25 gives 0.2 x 0.5 x 0.25 = 0.025. An empty list of extra sub modifiers is replaced by a
    /// single 0 with share 1, since it would otherwise leave no combinations at all.
    /// </summary>
    static IEnumerable<Piece> Pieces(PlayerReward reward, float chance, ArtifactRewardMutationData? mutation) => mutation is not { IsEmpty: false }
        ? [new(reward.ArtifactSetId, reward.ArtifactType, reward.ArtifactRank, reward.ArtifactExtraSubModifiers, chance)]
        : from set in Shares(mutation.possibleSetIds)
          from type in Shares(mutation.possibleTypes)
          from rank in Shares(mutation.possibleRanks)
          from extras in mutation.possibleExtraSubModifiers.Count == 0 ? [(Value: 0, Share: 1f)] : Shares(mutation.possibleExtraSubModifiers)
          select new Piece(set.Value, type.Value, rank.Value, extras.Value, chance * set.Share * type.Share * rank.Share * extras.Share);

    /// <summary>
    /// Pieces that differ only in their extra sub modifiers share a row, with the lowest and
    /// highest number as a range and the sum of their chances. Pieces of an unknown set get no row.
    /// </summary>
    static IEnumerable<ChanceStatsCellViewModel> ArtifactRows(IEnumerable<Piece> pieces) =>
        from piece in pieces
        group piece by (piece.SetId, piece.Type, piece.Rank) into alike
        let set = DataLoader.GetArtifactSetDataById(alike.Key.SetId)
        where set is not null
        select ArtifactRow(set, alike.Key.Type, alike.Key.Rank, alike.Min(piece => piece.Extras),
            alike.Max(piece => piece.Extras), alike.Sum(piece => piece.Chance));

    static ChanceStatsCellViewModel ArtifactRow(ArtifactSetData set, ArtifactType type, int rank, int fewest, int most, float chance)
    {
        var hammer = GameConsts.InlineSprites.HammerSpriteName?.Trim();                 // trimmed, so that the icon and its number stay on one line
        // 1 and 3 are shown as 1-3, 2 and 2 as 2, and 0 and 0 not at all.
        var hammers = fewest != most ? $" ({hammer}{fewest}-{most})" : most >= 1 ? $" ({hammer}{most})" : "";
        var name = type == ArtifactType.RandomArtifact ? "General.Artifact".Translate() : type.Translate();
        var piece = "Consumables.ArtifactSet.Name".Translate(("setName", GameConsts.Artifacts.AddSetPostfix(set.LocalizedName, ArtifactSetType.Artifacts)),
            ("artifactType", name));
        return new($"{rank}{GenericInlineTextSpriteType.StarGold.ToInlineSprite()} {piece}{hammers}", chance)
        {
            Reward = PlayerReward.PlayerArtifactReward(set.Id, rank, type, most),
        };
    }

    /// <summary>
    /// Joins similar rewards of different amounts: 20 of an item at 0.2 and 50 of it at 0.1 become
    /// one row for 20-50 with a chance of 0.3.
    /// </summary>
    static ChanceStatsCellViewModel OtherRow(IGrouping<PlayerReward, (PlayerReward Reward, float Chance)> group)
    {
        // If the amount is shown as a rank, it isn't a quantity, and (1, 1) keeps it out of the
        // prefix.
        var (least, most) = group.Key.ShowsRankForAmount ? (1, 1) : (group.Min(entry => entry.Reward.amount), group.Max(entry => entry.Reward.amount));
        var amounts = least != most ? $"{least.ToGameString(From10K)}-{most.ToGameString(From10K)} x " : least == 1 ? "" : $"{least.ToGameString(From10K)} x ";
        // The key is the first reward of the group, so the copy has that reward's amount, not the
        // range.
        return new(amounts + group.Key.NameWithoutQuantity, group.Sum(entry => entry.Chance)) { Reward = group.Key.GetCopy() };
    }

    /// The relative chances, without entries whose chance is 0.
    static IEnumerable<(T Value, float Share)> Shares<T>(IReadOnlyList<Weighted<T>> entries)
    {
        // Weights 1, 0 and 3 give the shares 0.25 and 0.75. A total below 1 gives no entries, so
        // callers must handle an empty result.
        var total = entries.Sum(entry => entry.Weight);
        return entries.Where(entry => total >= 1 && entry.Weight > 0).Select(entry => (entry.Value!, entry.Weight / (float)total));
    }

    /// <summary>
    /// One possible artifact. Its chance already includes the chance of the reward that it came
    /// from, so the chances of pieces can simply be added.
    /// </summary>
    readonly record struct Piece(int SetId, ArtifactType Type, int Rank, int Extras, float Chance);
}
