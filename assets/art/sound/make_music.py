#!/usr/bin/env python3
"""Makes the music of Gildrun: python3 make_music.py [name ...]

First the instruments, then the playing, then the score. A piece is a ring: what still sounds
at its end, string or room, goes on at its beginning, so it repeats without a seam.
"""
import subprocess
import sys
from collections import namedtuple
from concurrent.futures import ProcessPoolExecutor
from zlib import crc32

import numpy as np

import make_sounds as workshop
from make_sounds import RATE, TAU, clock, mix, noise, puff, struck

LOUDNESS = -20                                       # LUFS


# ------------------------------------------------------------- instruments
# Each plays a tone (Hz) with a strength around 1; what is played stronger is brighter too.

def harp(tone, strength):
    """A small harp: gut on a wooden box, plucked with the fingertip."""
    half, partials = 1.1 * (294 / tone) ** .5, []
    for n in range(1, 17):
        loud = abs(np.sin(TAU / 2 * n * .27)) / n / (1 + (n * tone / (2600 * strength)) ** 2)
        ratio, dies = n * (1 + .00005 * n * n), half / (1 + n * tone / 2200)
        partials += [(ratio, loud, .6 * dies), (ratio + .07 / tone, .4 * loud, 1.5 * dies)]
    return mix(struck(4.5, tone, partials, .004), .04 * puff(.05, 700, half=.008))


def felt(tone, strength):
    """A piano with felt between hammer and string."""
    half, partials = .9 * (262 / tone) ** .4, []
    for n in range(1, 11):
        loud = n ** -1.4 / (1 + (n * tone / (1700 * strength)) ** 2)
        ratio, dies = n * (1 + .0003 * n * n) ** .5, half / (1 + n * tone / 2000)
        partials += [(ratio, loud, .5 * dies), (ratio + .07 / tone, .45 * loud, 1.7 * dies)]
    return mix(struck(5, tone, partials, .009), .05 * puff(.08, 260, 1, .014))


def thumb(tone, strength):
    """A thumb piano: steel tongues on a hollow board."""
    half = .36 * (587 / tone) ** .4
    return mix(struck(2.5, tone, [(1, 1, half), (1 + .1 / tone, .2, 2 * half), (2, .07, .4 * half), (3, .04, .2 * half),
                                  (5.6, .07 * strength, .025)], .004), .05 * puff(.05, 420, 1, .01))


def box(tone, strength):
    """A music box with two combs, one an octave higher, in a lined case."""
    half = .42 * (587 / tone) ** .4
    return struck(3, tone, [(1, 1, half), (1 + .1 / tone, .25, 2 * half),
                            (2, .6 * strength, .7 * half), (2 + .3 / tone, .15, 1.3 * half),
                            (3, .08 * strength, .4 * half), (4, .06 * strength, .3 * half),
                            (6.27, .07 * strength, .05)], .003)


def pizzicato(tone, strength):
    """A plucked viola, at once damped by its own wood."""
    half = .11 * (294 / tone) ** .4
    partials = [(n, n ** -1.2 / (1 + (n * tone / (1100 * strength)) ** 2), half / (1 + n * tone / 1500))
                for n in range(1, 10)]
    return mix(struck(1, tone, partials, .004), .06 * puff(.05, 380, 1, .01))


def bass(tone, strength):
    """A small double bass, plucked softly."""
    half = .3 * (98 / tone) ** .3
    partials = [(n, n ** -.9 / (1 + (n * tone / (420 * strength)) ** 2), half / (1 + n * tone / 500))
                for n in range(1, 10)]
    return mix(struck(2, tone, partials, .008), .05 * puff(.08, 200, 1, .015))


def drone(tone, length):
    """A reed that breathes: it comes, stays and goes, a little longer than its notes."""
    t, out = clock(length + 3), 0
    for n in range(1, 7):
        for drift, share in (-.05, 1), (.07, .4):
            out = out + share * n ** -1.4 * np.sin(TAU * n * (tone + drift) * t + workshop.chance.uniform(0, TAU))
    return out * np.sin(TAU / 4 * np.clip(np.minimum(t / 3, (length + 3 - t) / 3), 0, 1)) ** 2


# ----------------------------------------------------------------- playing

Player = namedtuple("Player", "instrument level side")            # level in dB, side from -1 (left) to 1
Note = namedtuple("Note", "start length pitch strength bar player")
Piece = namedtuple("Piece", "tempo beats breath lilt room players sections")
DYNAMICS = {"pp": .35, "p": .5, "mp": .7, "mf": 1, "f": 1.3}


def pitch(note):
    """Semitones above C0."""
    return 12 * int(note[-1]) + {"C": 0, "D": 2, "E": 4, "F": 5, "G": 7, "A": 9, "B": 11}[note[0]] + note.count("#")


def read(bars, beats):
    """The notes of a voice, each [beat, length in beats, pitches, strength]."""
    notes, strength = [], 1
    for bar, line in enumerate(bars.split("|")):
        slots = line.split()
        if slots[0] in DYNAMICS:
            strength = DYNAMICS[slots.pop(0)]
        assert len(slots) == beats, f"not {beats} beats: {line}"
        for beat, slot in enumerate(slots):
            for i, part in enumerate(parts := slot.split(",")):
                if part == ".":
                    notes[-1][1] += 1 / len(parts)
                elif part != "-":
                    start = bar * beats + beat + i / len(parts)
                    notes.append([start, 1 / len(parts), [*map(pitch, part.split("+"))], strength])
    return notes


def pulse(piece):
    """When each beat falls (s): a phrase hurries a little, then takes breath at its end, the last one most."""
    place = np.arange(8 * piece.beats) / (8 * piece.beats)
    phrase = 1 + piece.breath * (place ** 8 - .15 * np.sin(TAU / 2 * place))
    beats = np.tile(phrase, len(piece.sections))
    beats[-piece.beats:] *= 1 + piece.breath
    return np.concatenate([[0], np.cumsum(beats)]) * 60 / piece.tempo


def interpret(piece):
    """All notes as hands play them, in order: when (s), how long, what, how strong, in which bar, by whom."""
    chance, times, notes = workshop.chance, pulse(piece), []
    for s, section in enumerate(piece.sections):
        first = s * 8 * piece.beats
        for name, bars in section.items():
            for beat, length, pitches, strength in read(bars, piece.beats):
                strength *= .88 + .14 * np.sin(TAU / 2 * beat / (8 * piece.beats))        # the phrase swells and rests
                strength *= 1 if beat % piece.beats == 0 else .94 if beat % 1 == 0 else .86
                swung = beat + (piece.lilt - .5 if beat % 1 == .5 else 0)
                start, end = np.interp([first + swung, first + beat + length], range(len(times)), times)
                for i, p in enumerate(sorted(pitches)):
                    notes.append(Note(start + .05 + .016 * i + chance.normal(0, .007), end - start, p,
                                      strength * (1 + .006 * (p - 60)) * chance.normal(1, .05),
                                      (first + beat) // piece.beats, name))
    return sorted(notes)


def silences(later, note):
    """Hands lay to rest what would rub against a new note; the pianist's foot lifts with each bar."""
    gap = abs(later.pitch - note.pitch)
    return later.start - note.start > .03 and (gap in (1, 11, 13) or later.player == note.player and (
        gap <= 2 or note.player == "felt" and later.bar != note.bar))


def perform(piece):
    """The piece on its ring, in stereo."""
    seconds = pulse(piece)[-1]
    ring, notes = np.zeros((2, int(seconds * RATE))), interpret(piece)
    round_again = notes + [note._replace(start=note.start + seconds) for note in notes]
    for i, note in enumerate(notes):
        instrument, level, side = piece.players[note.player]
        tone = 440 * 2 ** ((note.pitch - 57) / 12)
        if instrument is drone:
            sound = drone(tone, note.length)
        else:
            sound = instrument(tone, note.strength ** .5)
            rest = next(later.start for later in round_again[i + 1:] if silences(later, note)) - note.start
            sound *= .5 ** (np.maximum(np.arange(len(sound)) / RATE - rest, 0) / .05)
        sound *= note.strength * 10 ** (level / 20)
        where = (int(note.start * RATE) + np.arange(len(sound))) % ring.shape[1]
        for ear, angle in enumerate((1 - side, 1 + side)):
            np.add.at(ring[ear], where, sound * np.sin(TAU / 8 * angle))
    return ring


def room(ring, amount):
    """A small room of wood: a few early echoes, then a short soft tail, another in each ear."""
    workshop.chance, t, echoes = np.random.default_rng(2), clock(1.5), np.empty_like(ring)
    for ear in range(2):
        echo = sum(noise(1.5, tone, 1.4) * .5 ** (t / half) * np.clip(t / .02 - .4, 0, 1)
                   for tone, half in ((300, .1), (800, .085), (2000, .05)))
        for after in workshop.chance.uniform(.006, .03, 5):
            echo[int(after * RATE)] += 60 * workshop.chance.choice([-1, 1])
        heard = np.fft.rfft(.7 * ring[ear] + .3 * ring[1 - ear]) * np.fft.rfft(echo, ring.shape[1])
        echoes[ear] = np.fft.irfft(heard, ring.shape[1])
        echoes[ear] /= np.linalg.norm(echoes[ear])
    return ring + amount * np.linalg.norm(ring) / 2 ** .5 * echoes


def finish(ring):
    """Takes out rumble and sharpness and sets the loudness, as broadcasters measure it (ITU-R BS.1770)."""
    hertz = np.fft.rfftfreq(ring.shape[1], 1 / RATE)
    heard = np.fft.rfft(ring) / (1 + (hertz / 7000) ** 4) ** .5 * (hertz ** 2 / (hertz ** 2 + 45 ** 2))
    s, low = 1j * hertz / 1682, 1j * hertz / 38.1
    weight = (1.585 * s ** 2 + 1.259 * s / .707 + 1) / (s ** 2 + s / .707 + 1) * low ** 2 / (low ** 2 + 2 * low + 1)
    power = 2 * np.sum(abs(heard * weight) ** 2) / ring.shape[1] ** 2
    return np.fft.irfft(heard, ring.shape[1]) * 10 ** ((LOUDNESS + .691 - 10 * np.log10(power)) / 20)


# ------------------------------------------------------------------- score
# Bars stand between |, beats between spaces, notes within a beat between commas; + together, . held, - silent.
# Four sections of eight bars: A A' B A''.

HOLD_D = "D2+A2 . ." + 7 * " | . . ."

SCORE = {
    # On the way: a reed holds D, the key of the table, and everything moves over it. Only the middle leaves it.
    "music-journey": Piece(66, 3, .35, .5, .42, {
        "harp": Player(harp, 0, -.15), "felt": Player(felt, 0, .2), "thumb": Player(thumb, -2, .45),
        "drone": Player(drone, -15, 0),
    }, [
        {
            "harp": "mf - D4 E4 | A4 . . | - B4 A4 | E4 . . | - F#4 G4 | B4 .,A4 G4 | F#4 . D4 | mp E4 . .",
            "felt": "p D3+A3 . . | - F#3 A3 | G3+B3 . . | - G3 C4 | B3+D4 . . | G3 D4 . | F#3 A3 . | - A3 .",
            "drone": HOLD_D,
        }, {
            "harp": "mf - D4 E4 | A4 . . | - B4 A4,G4 | E4 . . | - F#4 A4 | D5 . B4 | A4 G4 E4 | mp D4 . .",
            "felt": "p D3+A3 . . | - A3 D4 | G3+B3 . . | - G3 C4 | B3+D4 . . | G3 D4 . | A3+C4 . . | - F#3 A3",
            "thumb": "p - - - | - F#5 E5 | D5 . . | - G5 E5 | D5 . . | - - - | - - - | - A4 B4",
            "drone": HOLD_D,
        }, {
            "felt": "mf D5 . B4 | A4 . . | B4 . G4 | F#4 . . | - G4 A4 | f D5 . . | E5 . C5 | mp A4 G4 E4",
            "harp": "pp G3,B3 D4 . | F#3,A3 D4 . | E3,G3 B3 . | D3,F#3 B3 . |"
                    "p C3,G3 E4 . | B2,G3 D4 G4 | A2,G3 C4 E4 | pp A2,E3 . .",
        }, {
            "harp": "mp - D4 E4 | A4 . . | - B4 A4 | E4 . . | mf - F#4 G4 | B4 A4 F#4 | mp E4 . . | D4 . .",
            "felt": "p D3+A3 . . | - F#3 A3 | G3+B3 . . | - G3 C4 | B3+D4 . . | G3 D4 A3 | G3+C4 . . | pp - F#3 A3",
            "thumb": "p - - - | - D5 E5 | D5 . . | - G5 E5 | D5 . . | - - - | - G5 E5 | pp D5 . .",
            "drone": HOLD_D,
        },
    ]),

    # Pairs: the music box says something, plucked strings find the answer. At home in G.
    "music-memory": Piece(96, 4, .2, .54, .3, {
        "box": Player(box, 0, .15), "harp": Player(harp, 0, -.1), "pizzicato": Player(pizzicato, 4, -.35),
        "bass": Player(bass, 4, .05),
    }, [
        {
            "box": "mf G4 . D5 .,C5 | A4 B4 . - | F#4 . C5 .,B4 | D5 . - - |"
                   "E5 D5,C5 B4 G4 | C5 .,B4 A4 . | B4 A4,G4 E4 G4 | mp A4 . . -",
            "pizzicato": "p - B3+D4 - - | - G3+D4 - E4,G4 | - A3+C4 - - | - B3+D4 D4,G4 B4 |"
                         "- C4+E4 - - | - A3+E4 - - | - G3+B3 - G3+D4 | - F#3+A3 D4,F#4 A4",
            "bass": "mp G2 . B2 . | E3 . B2 . | D3 . F#3 . | G3 . B2 . |"
                    "C3 . B2 . | A2 . C3 . | E3 . C3 B2 | D3 . C3 A2",
        }, {
            "box": "mf G4 . D5 .,C5 | A4 B4 . - | F#4 . C5 B4,C5 | D5 . - - |"
                   "E5 D5,C5 B4 G4 | C5 .,B4 A4 . | B4 A4,G4 F#4 A4 | mp G4 . . -",
            "pizzicato": "p - B3+D4 - D4 | - G3+D4 - E4,G4 | - A3+C4 - A3+D4 | - B3+D4 D4,G4 B4 |"
                         "- C4+E4 - B3+D4 | - A3+E4 - A3+E4 | - B3+D4 - A3+C4 | - B3+D4 - -",
            "bass": "mp G2 A2 B2 D3 | E3 . B2 C3 | D3 E3 F#3 D3 | G3 D3 B2 . |"
                    "C3 . B2 . | A2 . C3 C#3 | D3 . D3 . | G2 . B2 D3",
        }, {
            "harp": "mf G4 . D5 B4 | A4 . . . | B4 . E5 D5 | C5 . . . |"
                    "E5 . D5 C5 | D5 . B4 G4 | A4 . B4 C#5 | D5 . . .",
            "box": "p - - - - | - - A4,D5 F#5 | - - - - | - - C5,E5 G5 | - - - - | - - - - | - - - - | - - C5,A4 F#4",
            "pizzicato": "p - G3+B3 - - | - A3+D4 - - | - B3+D4 - - | - C4+E4 - - |"
                         "- C4+E4 - C4+E4 | - B3+D4 - B3+D4 | - A3+E4 - A3+E4 | - A3+D4 - -",
            "bass": "mp E3 . G3 E3 | F#3 . D3 . | G3 . D3 G3 | A3 . E3 . |"
                    "C3 . E3 C3 | B2 . D3 B2 | C#3 . A2 . | D3 . C3 A2",
        }, {
            "box": "mf G4 . D5 .,C5 | A4 B4 . - | F#4 . C5 .,B4 | D5 . - - |"
                   "E5 D5,C5 B4 D5 | C5 .,B4 A4 . | B4 A4,G4 F#4 A4 | mp G4 . . -",
            "harp": "mp - - - - | - - - - | - - - - | - - - - |"
                    "G4 F#4,E4 D4 B3 | E4 .,D4 C4 . | D4 C4,B3 A3 C4 | p B3 . . .",
            "pizzicato": "p - B3+D4 - D4 | - G3+D4 - E4,G4 | - A3+C4 - A3+D4 | - B3+D4 D4,G4 B4 |"
                         "- - - - | - - - - | - - - - | pp - - D4 G4",
            "bass": "mp G2 A2 B2 D3 | E3 . B2 C3 | D3 E3 F#3 D3 | G3 D3 B2 . |"
                    "C3 . B2 . | A2 . C3 . | D3 . D3 . | G2 . . .",
        },
    ]),
}


def make(name):
    workshop.chance = np.random.default_rng(crc32(name.encode()))
    ring = finish(room(perform(SCORE[name]), SCORE[name].room))
    peak = 20 * np.log10(abs(ring).max())
    assert peak < -3, f"{name} peaks at {peak:.1f} dBFS"
    samples = (ring.T * 32767).round().astype("<i2").tobytes()
    subprocess.run(["oggenc", "-Q", "-r", "-C2", f"-R{RATE}", "-q4", "-s1", "-o", workshop.OUT / f"{name}.ogg", "-"],
                   input=samples, check=True)
    return f"{name:16}{ring.shape[1] / RATE:6.2f} s{peak:8.1f} dB peak"


if __name__ == "__main__":
    with ProcessPoolExecutor() as pool:
        print(*pool.map(make, sys.argv[1:] or SCORE), sep="\n")
