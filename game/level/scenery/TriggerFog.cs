namespace Game;

/// <summary>Changes the fog when the vehicle enters this volume.</summary>
public sealed class TriggerFog : Component
{
    private const float Reached = 0.005f;

    /// <summary>Changes the fog. Only one change runs at a time: a new one replaces the previous one.</summary>
    public static class TriggerFogManager
    {
        private static TriggerFog? routineObject;

        public static void Init(TriggerFog host)
        {
            if (routineObject == null)
                routineObject = host;
        }

        public static void Deinit(TriggerFog host)
        {
            if (ReferenceEquals(routineObject, host))
                routineObject = null;
        }

        public static void DoFogAnim(float start, float end, float speed)
        {
            if (routineObject == null)
                return;
            routineObject.StopAllRoutines();
            routineObject.StartRoutine(Ease(start, end, speed));
        }
    }

    public float fogAnimSpeed = 4;

    /// <summary>Distances at which the fog begins and at which it hides everything.</summary>
    public Vector2 fogAnimStartEnd = new(30, 100);

    private bool fogTriggered;
    private Collider? coll;

    protected override void OnCreated()
    {
        coll = Get<Collider>();
        TriggerFogManager.Init(this);
    }

    protected override void OnDestroyed() => TriggerFogManager.Deinit(this);

    protected override void TriggerBegan(Collider other)
    {
        if (fogTriggered || other.Object.Layer != RearWheelDrive.CarLayerValue)
            return;
        // Ignore parts that have come off the vehicle. They have no parent object.
        if (coll != null && other.Transform.Parent is null)
        {
            PhysicsWorld.Ignore(coll, other);
            return;
        }
        fogTriggered = true;
        TriggerFogManager.Init(this);
        TriggerFogManager.DoFogAnim(fogAnimStartEnd.X, fogAnimStartEnd.Y, fogAnimSpeed);
    }

    private static IEnumerator Ease(float start, float end, float speed)
    {
        var minSpan = (end - start) / 2;
        while (true)
        {
            var fog = SceneLighting.Current;
            var part = Time.Delta * speed;
            fog.FogStart = Maths.Lerp(fog.FogStart, start, part);
            fog.FogEnd = Math.Max(Maths.Lerp(fog.FogEnd, end, part), fog.FogStart + minSpan);
            if (Math.Abs(fog.FogStart - start) < Reached && Math.Abs(fog.FogEnd - end) < Reached)
                yield break;
            yield return Wait.PhysicsStep;
        }
    }
}
