/*
 * Builds one pool of effects on creation, then lets each of them free itself once its particle
 * systems have stopped. Show plays the first free effect of the requested type, and does nothing
 * if none is free.
 */
using Game;

namespace Effects;

/// <summary>
/// Keeps copies of larger effects ready for use. A copy that is still playing is not reused. Callers can check whether a copy is free.
/// </summary>
public sealed class EffectMaker : BehaviourSingleton<EffectMaker>
{
    public EffectSettings[] effects = [];

    private readonly List<Effect> effectsPool = [];

    protected override void OnCreated()
    {
        base.OnCreated();
        if (effects.Length == 0)
            return;
        var parent = effects[0].effect.Transform.Parent;
        foreach (var settings in effects)
        {
            effectsPool.Add(settings.effect);
            // Starts at 1 because the template itself is in the pool: a bufferCount of 3 adds two
            // copies, 0 or 1 adds none.
            for (var i = 1; i < settings.bufferCount; i++)
                effectsPool.Add(Copy(settings.effect, parent));
        }
    }

    protected override void FrameStep()
    {
        foreach (var effect in effectsPool)
            effect.UpdateEffect();
    }

    public bool CanShow(EffectTypeEnum effect) => CanShow(effect, 1);

    public bool CanShow(EffectTypeEnum effect, int minAvailableCount)
    {
        var free = 0;
        // The minimum is compared only after a free match, so 0 still needs one free effect.
        foreach (var candidate in effectsPool)
            if (!candidate.IsUsed && candidate.EffectType == effect && ++free >= minAvailableCount)
                return true;
        return false;
    }

    public void Show(EffectTypeEnum effect, Vector3 position)
    {
        foreach (var candidate in effectsPool)
        {
            if (candidate.IsUsed || candidate.EffectType != effect)
                continue;
            candidate.Show(position);
            return;
        }
    }
}
