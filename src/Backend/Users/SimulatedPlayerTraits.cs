namespace Backend.Users;

/// The fixed traits of a simulated player. Arrival and Stay are in days of the world; Pace is how many days of a regular player's progress he makes in a day.
readonly record struct SimulatedPlayerTraits(double Arrival, double Stay, double Pace)
{
    const double Keen = 1.2, Regular = .6;

    public double End => Arrival + Stay;
    public int SittingsADay => Pace > Regular ? 3 : 1;
    public double SittingLength => (Pace > Keen ? 40 : 15) / 1440.0;
    /// The probability that the simulated player plays on a given day. Lower for players with little progress.
    public double ChanceOfADay => Math.Clamp(.2 + 1.5 * Pace, 0, 1);
}
