/*
 * Connects the game's user to a platform account in one of three ways. Without a signed-in user,
 * it signs in with the credential. With one, it attaches the credential to that user. If the
 * credential turns out to be taken, it either switches to the user who owns it or refuses. The
 * helpers signal a failed step by throwing, and Link turns every exception into an analytics event
 * and the result Failure.
 */
using Game.Analytics;
using Game.Cloud;
using Infrastructure.Cloud;
using Infrastructure.Diagnostics;
using Infrastructure.Waiting;
using static Game.CloudSaves.Linking.LinkWithCloudProviderResult;

namespace Game.CloudSaves.Linking;

/// Links a user to a platform account, the account name by which a player is known on several devices. If it already belongs to another user, decides which
/// of the two continues. Never throws.
public sealed class CloudAccountLinker(ICloud cloud, IFirebaseStateProvider state, IAnalyticsManager analytics, IFrameScheduler frameScheduler)
{
    const string Provider = IPlayerAccount.ProviderId;

    /// <summary>
    /// Set only when Link refuses, and not cleared by later calls, so read it right after the
    /// result CredentialOwnedByOtherAccount.
    /// </summary>
    public string? LastForeignCredentialOwnerUid { get; private set; }

    /// Links the account. A credential can be used only once, so each step requests a new one.
    /// <param name="shouldUnlinkPreviousAccount">Ignored, since the previous user would lose access to the saved game.</param>
    public async Task<LinkWithCloudProviderResult> Link(
        Func<Task<CloudCredential?>> provideCredential, bool shouldUnlinkPreviousAccount,
        bool shouldSignInToExistingOnConflict, IReadOnlyList<string> saveOwnerUids)
    {
        try
        {
            var credential = await Fresh("Credential is null");
            if (!state.IsDependencyCheckOk) throw new LinkFailure("Firebase auth is null");
            if (cloud.Auth.CurrentUser is not { } user)
            {
                // The owner is checked before signing in, so a refusal leaves the player signed
                // out. With owners a and b, a credential held by b goes on, and one held by c is
                // refused. With an empty list there is nothing to protect, and the lookup is
                // skipped.
                if (saveOwnerUids.Count > 0)
                {
                    var holder = await FindCredentialOwner(credential);
                    if (!saveOwnerUids.Contains(holder)) return Refuse("LinkWithCloudBlockedOtherAccount", holder, ("saveOwnerUid", saveOwnerUids[^1]));
                    credential = await Fresh("Credential is null after owner lookup");
                }
                await SignIn(credential, "");
                return Succeed("new", Success);
            }

            // The provider is already attached to this user, so the credential just obtained stays
            // unused.
            if (user.Providers.Contains(Provider)) return Succeed("alreadyLinked", Success);
            if (await TryLink(credential)) return Succeed("existing", Success);

            // TryLink has used up the first credential, although it failed.
            credential = await Fresh("Credential is null after link conflict");
            if (shouldSignInToExistingOnConflict) return await SwitchTo(credential, SuccessSwitchedFirebaseAccount);
            var owner = await FindCredentialOwner(credential);
            // Unlike the signed-out case, an empty list refuses here, and the current user stays
            // signed in.
            if (!saveOwnerUids.Contains(owner)) return Refuse("LinkWithCloudKeptOtherAccountLink", owner, ("currentUserId", user.UserId));
            analytics.Report("LinkWithCloudKeptSaveOwnerLink", ("saveOwnerUserId", owner), ("currentUserId", user.UserId));
            return await SwitchTo(await Fresh("Credential is null after owner lookup"), SuccessSwitchedToSaveOwner);
        }
        catch (LinkFailure failure) { analytics.ReportLinkWithCloudProviderFailed(failure.Message, state.State); }
        catch (Exception e) { analytics.ReportLinkWithException(e, Provider, state.State); }
        // Reached only from the two catch blocks, after the failure has been reported.
        return Failure;

        async Task<CloudCredential> Fresh(string failure) => await provideCredential() ?? throw new LinkFailure(failure);
    }

    /// Links the account with this credential. False if it belongs to another user.
    async Task<bool> TryLink(CloudCredential credential)
    {
        // Only a credential that is already in use gives false and lets Link go on to the
        // conflict. Other errors, such as a timeout, pass through to Link and end in Failure,
        // without any switch of user.
        try
        {
            RequireProvider(await cloud.Auth.Link(credential).Within(frameScheduler), "LinkWithCredentialAsync");
            return true;
        }
        catch (CloudException e) when (e.Code == CloudException.CredentialAlreadyInUse)
        {
            analytics.ReportLinkWithException(e, Provider, state.State);
            return false;
        }
    }

    /// <summary>
    /// Returns a user id that is never empty. A lookup that throws is reported here, then handled
    /// like an empty answer: both throw LinkFailure, so a failed lookup produces two events.
    /// </summary>
    async Task<string> FindCredentialOwner(CloudCredential credential)
    {
        var owner = "";
        try { owner = await cloud.Auth.FindOwner(credential).Within(frameScheduler); }
        catch (Exception e) { analytics.ReportLinkWithException(e, Provider, state.State); }
        return owner != "" ? owner : throw new LinkFailure("Credential owner lookup failed");
    }

    async Task<LinkWithCloudProviderResult> SwitchTo(CloudCredential credential, LinkWithCloudProviderResult result)
    {
        BugsnagWrapper.Breadcrumb($"FirebaseManager: signing in to existing {Provider}-linked user");
        // Must be read before SignIn, which changes the current user; afterwards the event would
        // show the new id twice.
        var previousUserId = state.UserId;
        await SignIn(credential, " (signInToExisting)");
        analytics.Report("LinkWithCloudSignedInToExisting", ("previousUserId", previousUserId), ("newUserId", state.UserId), ("provider", Provider));
        return Succeed("signedInToExisting", result);
    }

    async Task SignIn(CloudCredential credential, string step) =>
        RequireProvider(await cloud.Auth.SignIn(credential).Within(frameScheduler), $"SignInAndRetrieveDataWithCredentialAsync{step}");

    LinkWithCloudProviderResult Succeed(string linkType, LinkWithCloudProviderResult result)
    {
        analytics.ReportLinkWithCloudProviderSuccess(Provider, linkType);
        return result;
    }

    LinkWithCloudProviderResult Refuse(string eventName, string owner, (string, object?) extraParameter)
    {
        LastForeignCredentialOwnerUid = owner;
        analytics.Report(eventName, ("credentialOwnerUid", owner), extraParameter, ("provider", Provider));
        return CredentialOwnedByOtherAccount;
    }

    /// <summary>
    /// A call that completes without error isn't enough: the returned user must also list the
    /// provider. The step only goes into the failure message.
    /// </summary>
    static void RequireProvider(CloudUser user, string step)
    {
        if (!user.Providers.Contains(Provider)) throw new LinkFailure($"Provider wasn't linked after {step}");
    }

    /// <summary>
    /// Marks failures that this class detects itself, so that Link reports them by reason instead
    /// of as an exception with a stack trace.
    /// </summary>
    sealed class LinkFailure(string reason) : Exception(reason);
}
