/*
 * Gathers the texts for the cloud save, sign-in and account deletion screens. Nearly all are
 * looked up by key on each access instead of being stored, so they follow whatever Translate
 * returns at that moment. The provider's name is a constant that is inserted into several of them.
 */
using Infrastructure.Localization;
using Infrastructure.Versions;

namespace Game.Wording;

public static partial class GameConsts
{
    public static class Cloud
    {
        /// <summary>
        /// Fills the placeholders "SocialApp" and "provider" below, so a new name here changes all
        /// those texts together.
        /// </summary>
        public const string PROVIDER_DISPLAY_NAME = "Thornvale ID";

        public static string Connected => "Cloud.Connected".Translate();
        public static string NotConnected => "Cloud.NotConnected".Translate().With('!');
        public static string Connect => "Cloud.Connect".Translate();
        public static string Disconnect => "Cloud.Disconnect".Translate();
        public static string PleaseWait => $"{"Cloud.PleaseWait".Translate()}...";
        public static string DisconnectWarning => "Cloud.DisconnectWarning".Translate();
        /// <summary>
        /// The placeholder names must match those in the translated text, or the values have
        /// nowhere to go.
        /// </summary>
        public static string ProfileCloudSectionDescription
            => "profile.account.useSocialToBackup".Translate(("SocialApp", PROVIDER_DISPLAY_NAME), ("MobileOS", BuildInfo.Platform));
        public static string CloudSave => Upper("Cloud.CloudSave");
        public static string LocalSave => Upper("Cloud.LocalSave");
        public static string Connecting => $"{"Cloud.Connecting".Translate()}...";
        public static string Attention => "Cloud.Attention".Translate();
        public static string NoInternetConnection => "Cloud.NoInternerConnectionMessage".Translate();
        public static string RestoreProgressTitle => "Cloud.RestoreProgressTitle".Translate();
        public static string RestoreProgressExplanation => "Cloud.RestoreProgressExplanation".Translate(("provider", PROVIDER_DISPLAY_NAME));
        public static string ProviderLinkedToOtherAccount => "Cloud.ProviderOtherAccount".Translate(("provider", PROVIDER_DISPLAY_NAME));
        public static string ProviderLinkingFailed => "Cloud.AndroidLinkFailed".Translate();

        /// <summary>
        /// The status is inserted by its enum name, not translated; a value without a name appears
        /// as its number.
        /// </summary>
        public static string ProviderAuthFailed(Enum signInStatus) => "Cloud.AndroidAuthFailed".Translate(("signInStatus", $"{signInStatus}"));
        /// <summary>
        /// Upper-cases by invariant rules, so the device's language doesn't affect the result:
        /// "THORNVALE ID".
        /// </summary>
        public static string PROVIDER_TITLE() => PROVIDER_DISPLAY_NAME.ToUpperInvariant();
    }

    public static class AccountDeletion
    {
        public static string DeleteAccountTitle => "profile.deleteAccount".Translate();
        public static string DeleteAccountApproval => "profile.deleteAccountMessage".Translate();
        /// <summary>
        /// Shows the restart text while the deletion is running.
        /// </summary>
        public static string DeleteAccountInprogress => "profile.restartingGame".Translate();
    }
}
