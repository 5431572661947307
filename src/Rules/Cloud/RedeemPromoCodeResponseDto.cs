/*
 * Holds the server's answer to a promo code; redeemers treat null rewards as none.
 */
using Game.Rewards;

namespace Game.Cloud;

public sealed record RedeemPromoCodeResponseDto(RedeemResult result, PlayerReward[]? rewards);

public enum RedeemResult { Success, InvalidCode, AlreadyRedeemed, Expired, NewPlayersOnly, DailyLimitReached }
