using Game.Rewards;
using Game.Rewards.Personalized;
using Game.Shop;
using Game.Wording;
using Infrastructure.Logging;
using Infrastructure.Mapping;

namespace Game.Offers;

public partial class OfferData
{
    /// Creates an offer from the server's data. It appears when the player has won the campaign stage unlockStageId. Uses the default layout if the server
    /// gives none, or a special one if the player can choose the contents.
    public static OfferData CreateFromBackendOffer(BackendOfferDTO dto, string unlockStageId, IModelMapper mapper)
    {
        ReportMissingGroups(dto);
        var layout = dto.layout ?? new();
        if (dto.packBuilderData is { IsInitialized: true }) layout.type = GameConsts.Shop.Offers.PACK_BUILDER_DEFAULT_LAYOUT_TYPE;
        else if (string.IsNullOrEmpty(layout.type)) layout.type = GameConsts.Shop.Offers.DEFAULT_LAYOUT_TYPE;
        return new()
        {
            id = dto.bundleId,
            uniqueId = dto.id,
            analyticsId = dto.analyticsId,
            groupName = dto.groupName,
            isBackendOffer = true,
            displayName = dto.displayName,
            description = dto.description,
            subtitle = dto.subtitle,
            ribbon = dto.ribbon,
            rewards = [.. mapper.MapTo<IReadOnlyList<UnadjustedPlayerRewardDTO>?, PlayerReward[]?>(dto.rewards) ?? []],
            packBuilderData = mapper.MapTo<PackBuilderDataDTO?, PackBuilderData?>(dto.packBuilderData),
            tier = dto.tier,
            currency = dto.tier != 0 ? PurchaseCurrency.Fiat
                : dto.id.Contains(GameConsts.Shop.Offers.REWARDED_AD_CURRENCY_OFFER_ID_SIGNIFIER) ? PurchaseCurrency.RewardedAd
                : PurchaseCurrency.Diamonds,
            conditionType = OfferConditionType.StageCompleted,
            stageCondition = unlockStageId,
            offeringStartTime = dto.startTime,
            offeringEndTime = dto.endTime,
            maxPurchaseAmount = dto.maxPurchaseAmount,
            purchasedAmount = dto.purchasedAmount,
            isPromoted = dto.isPromoted,
            sort = dto.sort,
            layout = [layout],
            bubbleIconId = Enum.IsDefined(layout.bubbleIconId) ? layout.bubbleIconId : OfferBubbleIconType.Default,
        };
    }

    /// Logs an error for each reward of an offer that has a selection strategy but no group id. Without the id, the selected reward can't be found again.
    static void ReportMissingGroups(BackendOfferDTO dto)
    {
        foreach (var index in PlacesWithoutGroup(dto.rewards))
            VududuzLogger.LogReportedError($"Unexpected: offer {dto.id} is missing selectionStrategy.groupId in rewards[{index}].");
        if (dto.packBuilderData is not { IsInitialized: true } pack) return;
        foreach (var (number, group) in pack.rewardsGroups.Index())
            foreach (var index in PlacesWithoutGroup(group.possibleRewards))
                VududuzLogger.LogReportedError(
                    $"Unexpected: offer {dto.id} has a pack-builder config, but is missing "
                        + $"selectionStrategy.groupId in reward index {index} under group with index {number}.");
    }

    static IEnumerable<int> PlacesWithoutGroup(IEnumerable<UnadjustedPlayerRewardDTO> rewards) =>
        from entry in rewards.Index()
        where entry.Item.selectionStrategy is { strategy: not SelectionStrategy.None, groupId: null or "" }
        select entry.Index;
}
