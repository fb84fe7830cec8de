/*
 * Announces the stages of a run on two levels. Each method raises the vehicle's own event, if that
 * stage has one, and then the static event if the caller passes true for global.
 */
namespace Game;

public sealed partial class RearWheelDrive
{
    /// <summary>
    /// Events of a run. Some belong to one vehicle. Others are static, for listeners without a reference to the vehicle. Static listeners
    /// must remove themselves when they are destroyed.
    /// </summary>
    public sealed class AdditionalEvents
    {
        public SceneEvent ParametersSetEvent = new();
        public SceneEvent CarJumpEvent = new();
        public SceneEvent FirstCollisionEvent = new();
        public SceneEvent StartVehicleEvent = new();
        public SceneEvent StopVehicleEvent = new();

        public static event Action? OnParametersSetEvent;
        public static event Action? OnCarJumpEvent;
        public static event Action? OnFirstCollisionEvent;
        public static event Action? OnCollisionEvent;
        public static event Action? OnStartGameEvent;
        public static event Action? OnDoEndGameEvent;

        public void OnParametersSet(bool global) => Raise(ParametersSetEvent, global ? OnParametersSetEvent : null);

        public void OnCarJump(bool global) => Raise(CarJumpEvent, global ? OnCarJumpEvent : null);

        public void OnFirstCollision(bool global) => Raise(FirstCollisionEvent, global ? OnFirstCollisionEvent : null);

        /// <summary>
        /// A collision has no event on the vehicle itself, so with global false this call reaches
        /// nobody.
        /// </summary>
        public void OnCollision(bool global) => Raise(null, global ? OnCollisionEvent : null);

        public void OnStartGame(bool global) => Raise(StartVehicleEvent, global ? OnStartGameEvent : null);

        public void OnDoEndGame(bool global) => Raise(StopVehicleEvent, global ? OnDoEndGameEvent : null);

        /// <summary>
        /// The caller reads the static delegate before the vehicle's own event is raised. A static
        /// listener that is added or removed by an own listener is therefore only taken into
        /// account at the next raise. Without static listeners the delegate is null and is skipped.
        /// </summary>
        private static void Raise(SceneEvent? own, Action? everywhere)
        {
            own?.Raise();
            everywhere?.Invoke();
        }
    }
}
