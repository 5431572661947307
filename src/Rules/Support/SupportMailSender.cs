using System.Text;
using Game.Battles.Flow;
using Game.Cloud;
using Game.Saves;
using Game.Shell;
using Infrastructure.Device;
using Infrastructure.Diagnostics;
using Infrastructure.Localization;
using Infrastructure.Signals;
using Infrastructure.Versions;
using Infrastructure.Waiting;

namespace Game.Support;

/// Opens an e-mail to customer support. Some services are only created when an e-mail is written, since the loading screen uses this class before they are
/// available.
sealed class SupportMailSender(
    SupportContactConfig contact, IOperatingSystemServices platformServices, IDataFileLoader fileLoader, Lazy<IFirebaseManager> manager,
    ILocalizationManager localization, Lazy<SupportFileUploader> uploads,
    IProjectContextSignalBus signals) : ISupportMailSender
{
    /// The maximum length of a mailto link, including the message's text, that the operating system passes to the e-mail program.
    static readonly int longestAddress = OperatingSystem.IsWindows() ? 2_000 : 30_000;

    public void SendSupportEmailRequested(string source, string? subjectSuffix = null, bool shouldUploadSaveFile = false, string? bottomData = null,
        string? topData = null, BattleEngine? battleEngine = null)
    {
        fileLoader.Load(out var save);
        var subject = string.IsNullOrEmpty(subjectSuffix) ? "Thornvale - Support" : $"Thornvale - Support - {subjectSuffix}";
        var (body, log) = (ConstructSupportMailBody(source, topData, save?.playerData), ConstructLog(bottomData));
        if (shouldUploadSaveFile) uploads.Value.Upload(battleEngine).Forget();
        var address = $"mailto:{contact.Address}?subject={Uri.EscapeDataString(subject)}&body={Uri.EscapeDataString(body)}";
        if (contact.HasReader && address.Length <= longestAddress
            && platformServices.Open(new(address + GetNewestLines(log, longestAddress - address.Length)))) return;
        platformServices.Clipboard = $"{(contact.HasReader ? $"{contact.Recipient}\n\n" : "")}{subject}\n\n{body}{log}";
        signals.TryFire(new SupportMailCopiedSignal(contact.Recipient));
    }

    /// Returns the newest lines of a log, encoded for use in a URL. `room` is the maximum number of characters.
    static string GetNewestLines(string log, int room)
    {
        var lines = log.Split('\n').Select(line => Uri.EscapeDataString($"{line}\n")).Reverse().TakeWhile(line => (room -= line.Length) >= 0);
        return string.Concat(lines.Reverse());
    }

    static string ConstructLog(string? bottomData)
    {
        var log = new StringBuilder();
        if (CustomGameLogManager.HasStartupLog) CustomGameLogManager.AppendStartupLog(log.Append("Startup Log:\n\n"));
        return (string.IsNullOrEmpty(bottomData) ? log : log.Append($"\n\n{bottomData}\n")).ToString();
    }

    /// Creates the text of an e-mail to customer support. Always in English, since it is read there.
    string ConstructSupportMailBody(string source, string? topData, PlayerData? player)
    {
        var backend = manager.Value;
        var owners = string.Join(", ", player?.userIDsHistory.Where(id => !string.IsNullOrEmpty(id)) ?? []);
        var failure = backend.FirebaseInitExecption is { } error ? $"Exception: {error.Message}" : "";
        var body = new StringBuilder(string.IsNullOrEmpty(topData) ? "" : $"{topData}\n\n")
            .Append("Please Enter your message here\n\n\n\n________\n\nPlayer Information (don't modify)\n\n")
            .Append($"Version and userId: {GameFlow.userIdFromPrefs}\nVersion {AppVersion.Text} ({BuildInfo.BUILD_VERSION}){player?.name ?? "-"}\n\n")
            .Append($"FirebaseID: {backend.UserId ?? "<null>"}\n\nDependency Status: {backend.FirebaseDependencyStatus}\n\n{failure} \n")
            .Append($"Save accounts: {(owners == "" ? "-" : owners)}\n\n")
            .Append($"Source: {source}\n\nModel: {DeviceInfo.Model}\n\nOS: {DeviceInfo.System}\n\nSignedIn: {GameDataManager.SignInStatus}\n")
            .Append($"Language: {localization.CurrentLanguage} ({localization.CurrentLanguageCode})\n\nInstalled: desktop\n\n\n");
        return body.ToString();
    }
}

/// Fired when the player's e-mail to customer support was copied to the clipboard, because there is no e-mail program or no address. In the latter case,
/// `address` is empty.
public readonly record struct SupportMailCopiedSignal(string address);
