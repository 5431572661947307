using Game.Analytics;

namespace Game.Profiles;

public static class ProfileAnalytics
{
    extension(IAnalyticsManager analytics)
    {
        public void ReportUserInvite() => analytics.Report("InviteLinkOpened");
        public void ReportWikiLinkTapped() => analytics.Report("WikiButtonClicked");

        /// Reports to analytics that the player deletes his account. Must be called before the account is deleted.
        public void ReportDeleteAccount() => analytics.Report("DeleteAccount");

        public void ReportPrestigeStarted(int prestige, long lifetimeXp)
        {
            analytics.Report("PrestigeStarted", ("Prestige", prestige), ("LifetimeXp", lifetimeXp));
            analytics.UpdatePrestigeProperty(prestige);
        }

        public void UpdatePrestigeProperty(int prestige) => analytics.UpdateUserProperty("CurrPrestige", prestige);
    }
}
