namespace Game;

public sealed partial class FighterController
{
    /// <summary>One movement of a fighter.</summary>
    public sealed class AnimationInfo
    {
        public AnimationClip? animClip;

        /// <summary>Heard at the moment of action.</summary>
        public AudioClip? sfxClip;

        /// <summary>Where the blow lands.</summary>
        public Transform? actionPosition;

        /// <summary>Seconds from the clip's begin to the moment of action.</summary>
        public float actionDelay;

        /// <summary>The move strikes the other fighter.</summary>
        public bool isAHit;
    }
}
