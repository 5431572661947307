namespace Game.Workshops;

/// What the jobs of a level are called, after those whom they bring. None beyond the last level.
public interface IWorkshopJobNames
{
    string? RecruitmentJob(int level);
    string? DragonPitJob(int level);
}
