using Game.Battles.Flow;

namespace Game.Shell;

/// Opens a mail to those who help players, with all that they need to know.
public interface ISupportMailSender
{
    /// The save and the battle go to the player's cloud storage, where the support finds them; the mail doesn't wait for that.
    void SendSupportEmailRequested(string source, string? subjectSuffix = null, bool shouldUploadSaveFile = false, string? bottomData = null,
        string? topData = null, BattleEngine? battleEngine = null);
}
