/*
 * Translates each summon request into a call of a named remote function. The function and
 * parameter names are part of the server's protocol, so renaming them here alone breaks the calls.
 */
using Game.Cloud;
using Game.Summons.Featured;

namespace Game.Summons.Server;

public sealed class SummonBackendServices(IBackendServices backend) : ISummonBackendServices
{
    /// <summary>
    /// Shape of the events answer; `items` must match the name in the JSON.
    /// </summary>
    sealed record Events(FeaturedSummonEventDto[]? items);

    /// <summary>
    /// Returns at once and answers through the callbacks. The untyped answer is written to JSON and
    /// read back as Events; missing items become an empty list.
    /// </summary>
    public void GetFeaturedSummonEvents(Action<IReadOnlyList<FeaturedSummonEventDto>> onSuccess, Action<ErrorData> onFailure) =>
        _ = backend.ExecuteRemoteFunctionWithData("summon-featured-getEvents", backend.Parameters(),
            answer => onSuccess(BackendJsonSerializer.Read<Events>(BackendJsonSerializer.Write(answer))?.items ?? []), onFailure);

    /// <summary>
    /// ToArray takes a snapshot, so the request doesn't depend on the list, which SummonRunner
    /// clears and reuses.
    /// </summary>
    public Task<Result<PerformSummonsResponseDto>> PerformSummons(CancellationToken cancellationToken, List<SummonResultDto> summons) =>
        backend.ExecuteRemoteFunctionWithData<PerformSummonsResponseDto>(
            "summon-performSummons", backend.Parameters(("summons", summons.ToArray())), cancellationToken, useAdvancedJsonParser: true);

    public Task<Result<GetSummonsInfoResponseDto>> GetSummonsInfo(
        CancellationToken cancellationToken, int summonId, int startingSummonSerial, int amount) =>
        backend.ExecuteRemoteFunctionWithData<GetSummonsInfoResponseDto>(
            "summon-getSummonsInfo", backend.Parameters(("summonId", summonId), ("startingSummonSerial", startingSummonSerial), ("amount", amount)),
            cancellationToken, useAdvancedJsonParser: true);
}
