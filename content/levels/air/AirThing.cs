namespace GameContent;

/// <summary>What hangs in a flight besides rings.</summary>
/// <param name="Aside">Metres.</param>
/// <param name="Build">At the height of the ramp's end.</param>
/// <param name="After">Seconds of flight behind the first.</param>
internal readonly record struct AirThing(float Aside, Action<SceneBuilder, FlightWay, Vector3> Build, float After = 0);
