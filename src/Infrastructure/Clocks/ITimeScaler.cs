namespace Infrastructure.Clocks;

/// Sets the speed of animations and scaled waits; 1 is normal. Clocks and schedulers aren't affected.
public interface ITimeScaler
{
    float Current();
    void Set(float value);
}
