namespace Game.Workshops;

/// The names of jobs, which are derived from the characters that they can give. Null for levels that don't exist.
public interface IWorkshopJobNames
{
    string? RecruitmentJob(int level);
    string? DragonPitJob(int level);
}
