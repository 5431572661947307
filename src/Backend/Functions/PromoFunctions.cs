/*
 * Checks a promo code step by step and answers with a result number and the rewards. The store
 * keeps a mark for each code that a player has redeemed, a second mark with the call's nonce, and
 * a tally of the day. The marks are looked up before the end time and the limit, so a repeated
 * call gets its rewards even if the code has expired since.
 */
using System.Text.Json.Nodes;
using System.Text.Json.Serialization;
using Backend.Store;
using Backend.Users;
using Infrastructure.Cloud;

namespace Backend.Functions;

/// Redeems promo codes. A refused code is a normal answer, not an error. A call with the same nonce gets the same answer again, since the first may have been
/// lost.
sealed class PromoFunctions(BackendStore store, IPromoCodeCatalog codes)
{
    const int Success = 0, InvalidCode = 1, AlreadyRedeemed = 2, Expired = 3, NewPlayersOnly = 4, DailyLimitReached = 5;
    const long Day = 24 * 60 * 60 * 1000;
    const string Redeemed = "promo";

    [Function("promos-redeemPromoCode", SkipsSimulation = true)]
    public object Redeem(Call call)
    {
        var code = call.Text("code").Trim().ToUpperInvariant();
        var (mark, tally, today) = ($"{call.UserId}/{code}", $"promos/{call.UserId}", call.Now / Day);
        // A code that has not started yet gets the same answer as an unknown one.
        if (codes.Find(code) is not { } offer || call.Now < offer.StartTime) return Answer(InvalidCode);
        var nonce = Call.Optional<string>(call.Data, "nonce");
        if (store.HasSeen(Redeemed, mark))
            return nonce != null && store.HasSeen(Redeemed, $"{mark}/{nonce}") ? Answer(Success, offer.Rewards) : Answer(AlreadyRedeemed);
        // An end time of 0 means that the code does not expire.
        if (offer.EndTime > 0 && call.Now >= offer.EndTime) return Answer(Expired);
        if (offer.NewPlayerDays > 0 && call.Now - Accounts.SignUpTime(store, call.UserId) > offer.NewPlayerDays * Day) return Answer(NewPlayersOnly);

        // A tally from another day counts as 0, so the limit starts afresh at midnight UTC.
        var count = store.Read<RedeemedCodes>(tally) is { } last && last.day == today ? last.count : 0;
        if (count >= codes.DailyLimit) return Answer(DailyLimitReached);
        store.MarkSeen(Redeemed, mark);
        if (nonce != null) store.MarkSeen(Redeemed, $"{mark}/{nonce}");
        store.Write(tally, new RedeemedCodes { day = today, count = count + 1 });
        return Answer(Success, offer.Rewards);
    }

    static object Answer(int result, string rewards = "[]") => new { result, rewards = JsonNode.Parse(rewards) };

    sealed class RedeemedCodes : StoredRecord
    {
        [JsonRequired] public long day;
        public int count;
    }
}
