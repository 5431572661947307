sealed class RewardDialogsInstaller : ProjectInstaller
{
    public override void Install(Container services)
    {
        services.BindAll<RewardsProbabilitiesDialogUIController>();
        services.BindAll<ChanceRewardPreviewPopupUIController>();
    }
}
