using System.Buffers.Binary;
using System.Security.Cryptography;
using System.Text;
using Backend.Store;

namespace Backend.Functions;

/// Provides the random seeds with which the game determines certain rewards, such as the content of a guild boss's chest. The same request always gets the
/// same seed.
sealed class RandomSeedFunctions(BackendStore store)
{
    const string KeyPath = "secrets/seeds";

    [Function("random-getRandomSeed", SkipsSimulation = true)]
    public object GetRandomSeed(Call call)
    {
        if (store.ReadText(KeyPath) == null) store.Write(KeyPath, RandomNumberGenerator.GetHexString(64));
        var key = Convert.FromHexString(store.Read<string>(KeyPath)!);
        return new { seeds = call.Each("requests").Select(request => Seed(key, request)) };
    }

    static object Seed(byte[] key, Call request)
    {
        var (type, id) = (request.Number("featureType"), request.Text("seedId"));
        var hash = HMACSHA256.HashData(key, Encoding.UTF8.GetBytes($"{request.UserId}/{type}/{id}"));
        return new { featureType = type, seedId = id, seed = BinaryPrimitives.ReadInt32LittleEndian(hash) };
    }
}
