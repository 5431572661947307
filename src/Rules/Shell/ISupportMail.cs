namespace Game.Shell;

/// Opens a mail to those who help players, with all that they need to know.
public interface ISupportMail
{
    void SendSupportEmailRequested(string source, string? subjectSuffix = null, bool shouldUploadSaveFile = false, string? bottomData = null);
}
