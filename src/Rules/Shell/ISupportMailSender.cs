using Game.Battles.Flow;

namespace Game.Shell;

/// Opens an e-mail to customer support that already contains the technical information about the game and the player.
public interface ISupportMailSender
{
    /// Opens an e-mail to customer support, without waiting for the uploads. The save file and the battle, if requested, are uploaded to the cloud, where
    /// customer support can read them. topData and bottomData are additional texts for the start and the end of the e-mail.
    void SendSupportEmailRequested(string source, string? subjectSuffix = null, bool shouldUploadSaveFile = false, string? bottomData = null,
        string? topData = null, BattleEngine? battleEngine = null);
}
