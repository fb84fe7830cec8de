namespace GameContent;

/// <summary>Something other than a ring that hangs in the air for players to steer to.</summary>
/// <param name="Sideways">Sideways distance from the middle, in metres.</param>
/// <param name="Build">Builds the thing. Its last argument is the position, at the height of the ramp's end.</param>
/// <param name="After">Flight time after the first ring, in seconds.</param>
internal readonly record struct AirThing(float Sideways, Action<SceneBuilder, FlightStops, Vector3> Build, float After = 0);
