/*
 * Finds analytics events that no code sends, by reading the compiled instructions of three
 * assemblies instead of playing. The test gathers the public static methods whose first parameter
 * is an IAnalyticsManager, and CalledIn strikes out the names it finds behind a call. What remains
 * must equal sentByNobody, so the test fails when an event loses its last caller and also when a
 * listed one gets its first.
 */
using System.Buffers.Binary;
using System.Reflection;
using System.Reflection.Metadata;
using System.Reflection.Metadata.Ecma335;
using System.Reflection.PortableExecutable;
using Game.Analytics;
using Game.Installers;
using Game.Screens;
using Xunit;

namespace Tests.Analytics;

public sealed class AnalyticsCallersTests
{
    /// <summary>
    /// The IL instruction for a direct call, which is how static methods are called.
    /// </summary>
    const byte Call = 0x28;

    /// Events of features that don't exist yet, such as invitations.
    static readonly HashSet<string> sentByNobody =
    [
        "ReportAltarSelectedAssignedCharacter", "ReportAskForRating", "ReportCharacterEvent", "ReportConfirmPurchaseShown",
        "ReportFeatureUnlocked", "ReportItemAcquired", "ReportLocalSaveFileIdMismatchNewGame", "ReportPushNotificationEnable", "ReportTimedEvent",
        "ReportUserInvite",
    ];

    [Fact]
    public void Each_event_is_sent_by_somebody()
    {
        Assembly[] rooms = [typeof(IAnalyticsManager).Assembly, typeof(PresentableScreen).Assembly, typeof(GameInstallers).Assembly];
        var events = rooms.SelectMany(room => room.GetTypes())
            .SelectMany(type => type.GetMethods(BindingFlags.Static | BindingFlags.Public)).Where(method => !method.IsSpecialName)
            .Where(method => method.GetParameters() is [var first, ..] && first.ParameterType == typeof(IAnalyticsManager))
            .Select(method => method.Name).ToHashSet();
        Assert.True(events.Count > 100);
        // CalledIn returns a set of its own, so events may shrink here. Names found in one
        // assembly are no longer searched for in the next.
        foreach (var room in rooms) events.ExceptWith(CalledIn(room.Location, events));
        Assert.Equal(sentByNobody.Order(), events.Order());
    }

    /// Calls refer to a method by a token, either of the same assembly or of another one.
    static HashSet<string> CalledIn(string path, HashSet<string> names)
    {
        using var file = new PEReader(File.OpenRead(path));
        var metadata = file.GetMetadataReader();
        var tokens = new Dictionary<int, string>();
        foreach (var method in metadata.MethodDefinitions) Note(method, metadata.GetMethodDefinition(method).Name);
        foreach (var member in metadata.MemberReferences) Note(member, metadata.GetMemberReference(member).Name);
        var summoned = new HashSet<string>();
        // Abstract and external methods have no body, which their address of 0 tells.
        foreach (var method in metadata.MethodDefinitions.Select(metadata.GetMethodDefinition).Where(method => method.RelativeVirtualAddress != 0))
        {
            var code = file.GetMethodBody(method.RelativeVirtualAddress).GetILBytes()!;
            // Tries each byte instead of decoding instructions. A call takes five bytes, the
            // opcode and a little-endian token, so a body of five bytes is tried at index 0 only.
            // A 0x28 inside an operand counts only if a known token happens to follow.
            for (var index = 0; index < code.Length - 4; index++)
                if (code[index] == Call && tokens.TryGetValue(BinaryPrimitives.ReadInt32LittleEndian(code.AsSpan(index + 1)), out var name)) summoned.Add(name);
        }
        return summoned;

        void Note(EntityHandle handle, StringHandle name)
        {
            if (metadata.GetString(name) is var text && names.Contains(text)) tokens[MetadataTokens.GetToken(handle)] = text;
        }
    }
}
