using Gildrun.Core;
using Gildrun.Services;

namespace Gildrun.CardGame;

/// <summary>Lets particles be heard when they come and when they go: one sound a frame at most.</summary>
public sealed class KTRParticleAudio : Component, IEachFrame
{
    public Particles targetParticleSystem = null!;
    public KTRAudioHook[] onBirthSoundsHooks = [], onDeathSoundsHooks = [];

    int lastUpdateParticleCount;

    public void EachFrame()
    {
        var count = targetParticleSystem.Count;
        if (count > lastUpdateParticleCount) onBirthSoundsHooks.SelectRandom()?.Play();
        else if (count < lastUpdateParticleCount) onDeathSoundsHooks.SelectRandom()?.Play();
        lastUpdateParticleCount = count;
    }
}
