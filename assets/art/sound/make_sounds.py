#!/usr/bin/env python3
"""Makes the sounds of Gildrun: python3 make_sounds.py [name ...]

First the tools, then the instruments, then the score: one entry for each file in sounds/.
Without names it makes them all, and prints length, peak and loudness of each.
"""
import subprocess
import sys
from collections import namedtuple
from concurrent.futures import ProcessPoolExecutor
from functools import partial
from pathlib import Path
from zlib import crc32

import numpy as np
from scipy.signal import butter, fftconvolve, sosfilt

OUT = Path(__file__).parents[2] / "Resources" / "Sounds"
RATE = 44100
TAU = 2 * np.pi
chance = np.random.default_rng(0)                    # begins anew for each sound, from its name

# How loud a kind of sound is (dBFS, its loudest 50 ms) and how much of the room is heard with it.
Kind = namedtuple("Kind", "loudness room")
HAND = Kind(-32, .04)                                # what the hand does all the time
TABLE = Kind(-30, .08)                               # a move, a window
NEWS = Kind(-26, .16)                                # something is reached
FEAST = Kind(-21, .22)                               # rare and wanted
LOOP = Kind(-34, 0)                                  # keeps its exact length
QUIET = Kind(-37, .02)                               # for players who want less sound

# G major pentatonic. The table stays around D and A; only what is won comes home to G.
SEMITONES = {"D": 2, "E": 4, "G": 7, "A": 9, "B": 11}


# ------------------------------------------------------------------- tools

def hz(note):
    return 440 * 2 ** (int(note[1]) - 4 + (SEMITONES[note[0]] - 9) / 12)


def clock(length):
    return np.arange(int(length * RATE)) / RATE


def mix(*parts):
    """Lays sounds over each other; a part is a sound or (start in seconds, sound)."""
    parts = [p if isinstance(p, tuple) else (0, p) for p in parts]
    out = np.zeros(max(int(start * RATE) + len(sound) for start, sound in parts))
    for start, sound in parts:
        start = int(start * RATE)
        out[start:start + len(sound)] += sound
    return out


def run(gap, *sounds):
    """One sound after the other, each `gap` seconds after the one before."""
    return mix(*[(i * gap, sound) for i, sound in enumerate(sounds)])


def strum(instrument, notes, gap, *how):
    """An instrument plays notes, each `gap` seconds after the one before."""
    return run(gap, *[instrument(note, *how) for note in notes.split()])


def exactly(length, sound):
    """Makes a sound last exactly so long."""
    return np.pad(sound, (0, RATE))[:int(length * RATE)]


def vary(amount=.06):
    """A factor near 1: no two strokes of a hand are the same."""
    return 1 + amount * chance.uniform(-1, 1)


def swell(sound, peak=.5):
    """Lets a sound come and go, loudest at `peak` (0 to 1)."""
    t = np.linspace(0, 1, len(sound))
    return sound * np.sin(TAU / 4 * np.minimum(t / peak, (1 - t) / (1 - peak))) ** 2


def struck(length, tone, partials, attack=.003):
    """A body that was struck: dying sine waves, each (ratio to the tone, strength, half-life)."""
    t = clock(length)
    waves = sum(s * np.sin(TAU * tone * r * t) * .5 ** (t / half) for r, s, half in partials)
    return waves * np.minimum(t / attack, 1) * np.minimum((length - t) / length * 4, 1)


def noise(length, tone, width=1.5):
    """Noise around a tone, `width` octaves wide; a pair of tones makes it glide."""
    first, last = np.log2(np.broadcast_to(tone, 2))
    count, size = int(length * RATE), 1024
    raw, out = chance.standard_normal(count + 2 * size), np.zeros(count + 2 * size)
    octave, window = np.log2(np.fft.rfftfreq(size, 1 / RATE) + 1), np.hanning(size)
    for start in range(0, count + size, size // 4):
        centre = first + (last - first) * min(start / count, 1)
        band = np.exp(-2 * ((octave - centre) / width) ** 2)
        out[start:start + size] += window * np.fft.irfft(band * np.fft.rfft(window * raw[start:start + size]))
    out = out[size // 2:size // 2 + count]
    return out / out.std()


def puff(length, tone, width=2, half=.004):
    """A very short burst of noise."""
    t = clock(length)
    return noise(length, tone, width) * np.minimum(t / .002, 1) * .5 ** (t / half)


# ------------------------------------------------- instruments: card, wood

def tap(weight=1.):
    """A card laid on felt."""
    v = vary()
    body = struck(.08, 170 * v, [(1, .9, .009), (2.3, .7, .007), (4.1, .4, .005), (6.7, .2, .003)])
    return weight * mix(body, .3 * puff(.05, 1300 * v, half=.006))


def slide(length, first=1900, last=1000, peak=.18):
    """A card sliding over felt: fast at first, then slower and lower."""
    grain = 1 + .35 * noise(length, 60, 1)
    return .25 * swell(noise(length, (first * vary(), last * vary()), 1.6) * grain, peak)


def snap():
    """The edge of a bent card springing free."""
    v = vary(.12)
    return mix(.3 * puff(.04, 2300 * v, half=.003), struck(.05, 620 * v, [(1, .3, .006), (2.3, .2, .003)]))


def flip():
    """A card turned over: lifted, sprung, laid down."""
    return mix(.5 * slide(.09, 1500, 2600, .4), (.05, .7 * snap()), (.105, .5 * tap()))


def fling():
    """A card drawn from the stock, turned in the air and laid on the pile."""
    return mix(slide(.2 * vary(), 2100), (.1 * vary(), .35 * snap()), (.19 * vary(.04), .6 * tap()))


def riffle(length, cards, first=1., last=1.):
    """Many cards falling on each other, ever faster."""
    when = length * np.linspace(0, 1, cards) ** .8
    force = np.linspace(first, last, cards)
    return mix(*[(max(0, t + chance.normal(0, .002)), f * vary(.3) * (snap() if i % 2 else .6 * tap()))
                 for i, (t, f) in enumerate(zip(when, force))])


def tear(length):
    """Paper torn slowly."""
    fibres = [(length * chance.beta(2, 1.3), vary(.6) * .2 * puff(.02, 2600 * vary(.4), 1.2, .002)) for _ in range(90)]
    return mix(.15 * swell(noise(length, (1300, 2800), 1.4), .7), *fibres)


def wood(note, half=.014):
    """A small wooden thing: a tick when high, a knock when low."""
    return mix(struck(half * 12, hz(note), [(1, 1, half), (2.72, .3, half * .5), (5.1, .1, half * .25)], .002),
               .12 * puff(.03, 1500, half=.003))


def thud():
    """Something soft and heavy set down."""
    t = clock(.25)
    body = np.sin(TAU * (85 * t - 1.4 * .5 ** (t / .02))) * .5 ** (t / .035) * np.minimum(t / .004, 1)
    return mix(body, struck(.15, 190, [(1, .5, .02), (2.1, .25, .01)]), .12 * puff(.08, 600, half=.012))


# ----------------------------------------------- instruments: string, brass

def string(note, length=.9):
    """A plucked string: two wires a hair apart on a wooden box that keeps back what is sharp."""
    tone, partials = hz(note), []
    for n in range(1, 13):
        ratio = n * (1 + .00012 * n * n)
        strength = abs(np.sin(TAU / 2 * n * .23)) / n / (1 + (ratio * tone / 1600) ** 2)
        half = .17 * length / (1 + ratio * tone / 2500)
        partials += [(ratio - .3 / tone, strength, half), (ratio + .3 / tone, .4 * strength, 1.8 * half)]
    return mix(struck(length, tone, partials, .004), .06 * puff(.05, 700, half=.008))


def bell(note, length=1.6):
    """A small bell of soft brass, touched with felt."""
    return struck(length, hz(note), [(.5, .1, length / 7), (1, 1, length / 8), (1.003, .35, length / 8),
                                     (2, .3, length / 14), (2.99, .14, length / 22), (4.1, .06, length / 40)], .006)


def glass(note, length=.7):
    """The rim of a thin glass."""
    return struck(length, hz(note), [(1, 1, length / 9), (1.004, .4, length / 7), (2, .2, length / 13),
                                     (2.76, .18, length / 20), (5.4, .06, length / 45)], .005)


def coin(note):
    """A small coin that falls on others and bounces once."""
    ring = struck(.35, hz(note) * vary(.004), [(1, 1, .03), (1.504, .5, .02), (2.76, .2, .01)])
    return mix(ring, (.045 * vary(.2), .5 * ring), .1 * puff(.02, 2500))


# --------------------------------------------------- instruments: air, garden

def whoosh(length, low=500, high=1400, peak=.6):
    """Air moved by something that flies."""
    return .3 * swell(noise(length, (low, high), 1.3), peak)


def pad(notes, length, peak=.3):
    """Air that hums on a few notes."""
    t, out = clock(length), 0
    for note in notes.split():
        tone = hz(note)
        for drift in (-.7, 0, .9):
            out = out + np.sin(TAU * (tone + drift) * t + chance.uniform(0, TAU)) / 3
        out = out + .12 * np.sin(TAU * 2 * tone * t) + .07 * noise(length, tone, .12)
    return .3 * swell(out, peak)


def leaves(length, count=40):
    """Leaves that rustle and settle."""
    return mix(*[(length * chance.beta(1.6, 2.2), vary(.7) * .3 * puff(.03, 2000 * vary(.45), 1, .006 * vary(.5)))
                 for _ in range(count)])


def drop(note, half=.022):
    """A drop of water."""
    t = clock(half * 9)
    tone = hz(note) * (1 - .35 * .5 ** (t / .012))
    return np.sin(TAU * np.cumsum(tone) / RATE) * .5 ** (t / half) * np.minimum(t / .004, 1)


# ------------------------------------------------------------------- score

def series(name, kind, play, *steps):
    """name-1, name-2 and so on: one thing played on the notes of each step."""
    return {f"{name}-{i}": (kind, partial(play, *step.split())) for i, step in enumerate(steps, 1)}


def pair(*notes):
    """Two cards fly away: a string, and a little air."""
    return mix(*[string(note, .9) for note in notes], .25 * whoosh(.3, 700, 1500, .3))


def row(low, middle, high):
    return mix(run(.07, string(low, 1.1), string(middle, 1.1), string(high, 1.1)), (.14, .25 * bell(high, 1.2)))


SCORE = {
    # the table
    "shuffle": (TABLE, lambda: mix(riffle(.25, 20, .5, 1), (.23, .8 * slide(.12)), (.31, .8 * tap()))),
    "deal": (TABLE, lambda: mix(.6 * slide(.8, 1900, 1300, .4), (.17, riffle(.56, 28, .8, .5)), (.9, .9 * flip()))),
    **series("fling", HAND, fling, "", "", ""),
    "pair-slide": (HAND, lambda: mix(slide(.35), (.3, .5 * tap()))),
    **series("pair", TABLE, pair, "A3", "B3", "D4", "E4", "G4", "A4", "B4", "D5", "E5", "D5 G5"),
    **series("row", NEWS, row, "A3 D4 G4", "B3 E4 A4", "D4 G4 B4", "E4 A4 D5", "G4 B4 E5", "A4 D5 G5"),
    "row-last": (FEAST, lambda: mix(
        strum(string, "D4 G4 B4 D5 G5", .075, 1.8), (.3, .4 * strum(bell, "D5 G5", .08, 1.8)), .5 * pad("G3 D4", 1.6))),
    "question": (TABLE, lambda: run(.11, .7 * wood("D5", .02), wood("A5", .02))),
    "recycle": (TABLE, lambda: mix(slide(.5, 1000, 2000, .5), (.06, .6 * riffle(.42, 18, .4, 1)), (.5, .6 * thud()))),
    "undo": (HAND, lambda: mix(slide(.2, 1000, 2000, .6), (.17, .6 * tap()))),
    "error": (TABLE, lambda: run(.1, wood("E4", .016), .8 * wood("D4", .016))),
    "hint": (TABLE, lambda: run(.09, glass("D5"), .7 * glass("A5"))),
    "sparkle": (TABLE, lambda: mix(strum(glass, "A5 D6", .05, .5), (.1, .5 * strum(glass, "B5 E6", .05, .5)))),
    "flourish": (HAND, lambda: mix(.6 * whoosh(.5), strum(string, "D4 A4 D5", .06, .9))),

    # buttons and windows
    "button": (HAND, lambda: wood("D5", .009)),
    "button-gift": (TABLE, lambda: mix(wood("D5", .009), (.05, .5 * glass("G5", .4)))),
    "switch": (HAND, lambda: run(.045, .6 * wood("A4", .007), wood("D5", .007))),
    "tick": (HAND, lambda: wood("A5", .004)),
    "window-in": (HAND, lambda: mix(whoosh(.22, 500, 1200), (.16, .5 * tap()))),
    "window-out": (HAND, lambda: whoosh(.2, 1200, 450, .3)),
    "window-away": (HAND, lambda: mix(whoosh(.38, 450, 1700, .7), (.33, .25 * drop("D5")))),
    "notice": (TABLE, lambda: mix(.4 * slide(.12), (.04, strum(bell, "A4 D5", .12, 1)))),

    # after the deal
    "count": (LOOP, lambda: exactly(.08, wood("D5", .006))),
    "count-done": (TABLE, lambda: mix(wood("D4", .02), string("D5", .9), (.03, .4 * bell("A5", .8)))),
    "victory": (FEAST, lambda: mix(
        strum(string, "D4 G4 A4 B4 D5", .16, 1.6), (.9, strum(string, "G3 D4 B4 D5 G5", .035, 1.9)),
        (1, .5 * strum(bell, "B4 G5", .06, 1.8)), (.1, .6 * pad("G3 D4 B4", 2.5, .45)))),
    "victory-event": (FEAST, lambda: mix(
        strum(string, "G4 D4 G4 B4 E5 D5", .14, 1.6), (.95, strum(string, "G3 D4 G4 B4 D5", .035, 1.9)),
        (1.05, .5 * strum(bell, "D5 G5", .06, 1.8)), (.1, .6 * pad("G3 D4 A4", 2.5, .45)))),

    # experience and goals
    "xp": (LOOP, lambda: exactly(.27, strum(glass, "D5 E5 A5", .09, .085))),
    "level-up": (NEWS, lambda: mix(.7 * whoosh(.3), (.08, strum(bell, "G4 B4 D5 G5", .1, 1.6)))),
    "celebration": (FEAST, lambda: mix(
        strum(string, "G4 B4 D5 G5", .09, 1.8), (.36, .6 * strum(bell, "G4 D5 B5", .05, 1.8)),
        .6 * pad("G3 D4", 1.9, .4))),
    "flip": (HAND, flip),
    **series("goal", NEWS, lambda low, high: run(.08, string(low, 1.1), .7 * bell(high, 1.1)),
             "D4 G4", "G4 B4", "B4 D5"),
    "goal-bonus": (NEWS, lambda: mix(strum(string, "D5 G5", .07, 1.1), (.1, .7 * strum(bell, "D5 G5", .05, 1.4)))),
    "fly": (TABLE, lambda: mix(whoosh(.5, 450, 1500, .5), (.42, .3 * glass("D5", .4)))),

    # crowns, trophies, streaks
    "crown": (NEWS, lambda: mix(.5 * pad("D4 A4", .9), strum(bell, "D4 A4 D5", .09, 1.6))),
    "lands": (TABLE, lambda: mix(thud(), (.01, .5 * bell("A4", .8)))),
    "trophy": (FEAST, lambda: mix(thud(), (.02, strum(bell, "G4 D5 B5", .05, 1.9)), .6 * pad("G3 D4", 1.6))),
    "streak-day": (NEWS, lambda: mix(strum(string, "D4 A4", .1, 1.3), (.2, .7 * bell("D5", 1.2)))),
    "ice": (TABLE, lambda: mix(.4 * whoosh(.5, 1800, 900), strum(glass, "E6 B5 A5 E5", .06, .5))),
    "gift": (NEWS, lambda: mix(tear(.35), (.3, .8 * strum(bell, "G4 B4 D5", .07, 1.4)))),

    # coins
    "coin": (HAND, lambda: coin("B5")),
    "coins": (TABLE, lambda: strum(coin, "A5 B5 D6 B5", .07)),
    "chest": (NEWS, lambda: mix(
        wood("D4", .03), (.12, whoosh(.4)), (.35, strum(coin, "B5 A5 B5 D6", .075)),
        (.45, .8 * strum(bell, "G4 B4 D5", .08)))),
    "chest-great": (FEAST, lambda: mix(
        wood("D4", .03), (.12, whoosh(.4)), (.35, strum(coin, "A5 B5 D6 A5 B5 D6 B5", .06)),
        (.5, strum(bell, "G4 B4 D5 G5", .09, 1.9)), (.3, .7 * pad("G3 D4", 1.9)))),

    # map and expedition
    "map-open": (TABLE, lambda: mix(.8 * slide(.4, 800, 1500, .5), (.08, .5 * leaves(.3, 25)), (.36, .7 * tap()))),
    "map-path": (TABLE, lambda: strum(wood, "D4 E4 G4 A4 B4 D5", .11, .016)),
    "barrier": (NEWS, lambda: mix(wood("D4", .03), (.05, .7 * wood("A3", .03)), (.06, .8 * tear(.3)), (.3, .7 * thud()))),
    "wild": (TABLE, lambda: mix(flip(), (.09, .6 * strum(glass, "D5 A5 E6", .05, .6)))),
    **series("meter", HAND, lambda note: wood(note, .022), "D4", "E4", "G4", "A4", "B4"),
    **series("meter-colour", HAND, lambda note: mix(.5 * wood(note, .02), glass(note, .6)), "G4", "A4", "B4", "D5"),
    "meter-lost": (HAND, lambda: strum(wood, "A4 E4 D4", .08, .014)),

    # garden
    "water": (TABLE, lambda: mix(.3 * whoosh(.5, 900, 1500), *[
        (t, .5 * vary(.4) * drop(chance.choice(["A4", "D5", "E5", "G5"])))
        for t in np.cumsum(chance.uniform(.01, .1, 9))])),
    **series("drop", TABLE, lambda note: mix(drop(note), (.09, .35 * drop("A5"))), "D5", "G5", "B5"),
    **series("grow", HAND, lambda: mix(leaves(.3, 30), .3 * whoosh(.25, 600, 1100)), "", ""),
    **series("flower", TABLE, lambda low, high: mix(.6 * leaves(.25, 20), string(low, .9), (.07, .7 * glass(high))),
             "D5 A5", "E5 B5"),
    "flower-whole": (NEWS, lambda: mix(
        .4 * leaves(.5), strum(string, "A4 D5 E5", .08, 1.3), (.24, .5 * bell("A5", 1.2)))),

    # puzzles, and choosing together
    **series("piece", HAND, lambda: mix(.4 * slide(.1 * vary(.2)), (.035, snap())), "", ""),
    **series("piece-lands", HAND, lambda note: mix(.7 * tap(), .6 * wood(note, .012)), "D4", "A4"),
    "puzzle-glow": (LOOP, lambda: pad("D4 A4", 2, .5)),
    "choice-made": (TABLE, lambda: mix(tap(), strum(string, "D4 A4", .07, 1), (.14, .5 * bell("D5", .9)))),

    # for players who want less sound
    "quiet-card": (QUIET, tap),
    "quiet-tick": (QUIET, lambda: wood("D5", .005)),
    "quiet-note": (QUIET, lambda: string("D4", .5)),
    "quiet-bell": (QUIET, lambda: bell("A4", .6)),
    "quiet-win": (QUIET, lambda: strum(string, "G4 D5", .1, .8)),
}


# ---------------------------------------------------------------- the room

def room(sound, amount):
    """The workshop: a small room full of wood and cloth."""
    t = clock(.5)
    echoes = np.random.default_rng(1).standard_normal(len(t)) * .5 ** (t / .05) * np.minimum(t / .008, 1)
    echoes = sosfilt(butter(1, (250, 2500), "bandpass", fs=RATE, output="sos"), echoes)
    return mix(sound, amount * fftconvolve(sound, echoes / np.linalg.norm(echoes)))


def loudness(sound):
    """Level of the loudest 50 ms in dBFS, with the low notes as faint as a small speaker makes them."""
    sound = sosfilt(butter(1, 250, "highpass", fs=RATE, output="sos"), sound)
    power = np.convolve(sound ** 2, np.ones(int(.05 * RATE)) / int(.05 * RATE))
    return 10 * np.log10(power.max())


def finish(sound, kind):
    """Takes out rumble and sharpness, sets the loudness, trims and fades the ends."""
    if kind.room:
        sound = room(sound, kind.room)
    sound = sosfilt(butter(2, 70, "highpass", fs=RATE, output="sos"), sound)
    sound = sosfilt(butter(2, 7500, fs=RATE, output="sos"), sound)
    sound *= 10 ** ((kind.loudness - loudness(sound)) / 20)
    lead = np.zeros(int(.003 * RATE))                # the coder smears a sharp beginning backwards
    if kind is LOOP:
        sound = np.roll(sound, len(lead))
    else:
        sound = np.concatenate([lead, sound[:np.flatnonzero(abs(sound) > 10 ** (-65 / 20))[-1]]])
    for end, length in (sound, .006), (sound[::-1], .003 if kind is LOOP else min(.05, len(sound) / RATE / 4)):
        ramp = int(length * RATE)
        end[:ramp] *= np.sin(np.linspace(0, TAU / 4, ramp)) ** 2
    return sound


def make(name):
    global chance
    chance = np.random.default_rng(crc32(name.encode()))
    kind, play = SCORE[name]
    sound = finish(play(), kind)
    peak = 20 * np.log10(abs(sound).max())
    assert peak < -3, f"{name} peaks at {peak:.1f} dBFS"
    samples = (sound * 32767).round().astype("<i2").tobytes()
    subprocess.run(["oggenc", "-Q", "-r", "-C1", f"-R{RATE}", "-q3", "-s1", "-o", OUT / f"{name}.ogg", "-"],
                   input=samples, check=True)
    return f"{name:16}{len(sound) / RATE:6.2f} s{peak:8.1f} dB peak{loudness(sound):8.1f} dB"


if __name__ == "__main__":
    OUT.mkdir(exist_ok=True)
    with ProcessPoolExecutor() as pool:
        print(*pool.map(make, sys.argv[1:] or SCORE), sep="\n")
