using Game.Cloud;
using Game.Summons.Featured;
using Infrastructure.Values;

namespace Game.Summons.Server;

public sealed class SummonBackendServices(IBackendServices backend) : ISummonBackendServices
{
    sealed record Events(FeaturedSummonEventDto[]? items);

    public void GetFeaturedSummonEvents(Action<IReadOnlyList<FeaturedSummonEventDto>> onSuccess, Action<ErrorData> onFailure) =>
        _ = backend.ExecuteRemoteFunctionWithData("summon-featured-getEvents", backend.Parameters(),
            answer => onSuccess(BackendJson.Read<Events>(BackendJson.Write(answer))?.items ?? []), onFailure);

    public async Task<Result<PerformSummonsResponseDto>> PerformSummons(CancellationToken cancellationToken, List<SummonResultDto> summons) => ReportedOnce(
        await backend.ExecuteRemoteFunctionWithData<PerformSummonsResponseDto>(
            "summon-performSummons", backend.Parameters(("summons", summons.ToArray())), cancellationToken, useAdvancedJsonParser: true));

    public async Task<Result<GetSummonsInfoResponseDto>> GetSummonsInfo(
        CancellationToken cancellationToken, int summonId, int startingSummonSerial, int amount) => ReportedOnce(
        await backend.ExecuteRemoteFunctionWithData<GetSummonsInfoResponseDto>(
            "summon-getSummonsInfo", backend.Parameters(("summonId", summonId), ("startingSummonSerial", startingSummonSerial), ("amount", amount)),
            cancellationToken, useAdvancedJsonParser: true));

    /// The call itself has told of a failure already.
    static Result<T> ReportedOnce<T>(Result<T> answer) => answer.IsOk ? answer : new(answer.Error, ResultErrorReportMode.None);
}
